namespace Game;

/// <summary>The cover behind which a restaurant is built up; it moves by itself.</summary>
public sealed class RestaurantLoadingController : LoadingBase;
