namespace Game;

public readonly record struct DownloadProgressData(int TotalCount, long TotalSize, int DownloadedCount, float Progress);
