namespace Studio.Build;

/// <summary>A family of files of the asset tree that are no painted pictures. Every class that implements this is found by itself.</summary>
public interface IAssetBook
{
    IEnumerable<Asset> Assets(Workspace workspace);
}
