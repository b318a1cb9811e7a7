namespace Game;

/// <summary>Room for downloads on the player's disk, which gives it out in whole blocks.</summary>
static class DiskSpace
{
    const int Block = 4096;

    public static bool HasRoomFor(IEnumerable<CatalogItem> files) => files.Sum(file => (file.Size + Block - 1) / Block * Block) < Platform.Files.FreeBytes;
}
