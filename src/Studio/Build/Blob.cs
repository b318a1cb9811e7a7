namespace Studio.Build;

/// <summary>A finished file in the store: its digest, by which it is found, and its length.</summary>
public readonly record struct Blob(string Md5, long Size);
