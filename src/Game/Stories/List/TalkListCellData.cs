namespace Game;

/// <summary>A row of the list: a course with its country's or event's id, or a story.</summary>
/// <param name="Picture">Its address.</param>
public sealed record TalkListCellData(int Id, string Title, string Picture, string HeaderText = "");
