namespace Game;

/// <summary>A row of the list: a course with its country's or event's id, or a story.</summary>
/// <param name="Picture">Its address.</param>
/// <param name="PictureScale">A face lies on the round below it, which a country's picture hides.</param>
public sealed record TalkListCellData(int Id, string Title, string Picture, string HeaderText = "", float PictureScale = 1);
