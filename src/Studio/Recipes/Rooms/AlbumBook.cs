/*
 * Makes one album picture per restaurant by joining its layout rows with the furniture's measures
 * and looks. Assets prepares the pieces of all restaurants at once, grouped by country and level,
 * and hands each group to Paint. Paint sets up the camera, then lays down garden, room and
 * furniture, from far to near.
 */
using SkiaSharp;
using Studio.Build;
using Studio.Drawing;
using Studio.Tables;

namespace Studio.Recipes.Rooms;

/// <summary>Every restaurant as one picture, as home shows it: for the album, and for home itself where a floor fails to load.</summary>
sealed class AlbumBook : IAssetBook
{
    const float Width = 750, Height = 1334;

    /// <summary>Home's camera: canvas units of the picture to those of the floor, and the height it looks at.</summary>
    const float Scale = Height / 1600, Middle = 195;

    sealed record Piece(TableRow Row, Direction Facing, RestaurantContentVolume Volume);

    public IEnumerable<Asset> Assets(Workspace workspace)
    {
        // Ids must be unique in this table and the next, or ToDictionary throws.
        var furniture = workspace.Master.Get<FurnitureMaster>().ToDictionary(row => row.FurnitureId);
        var looks = workspace.Table("things/furniture.csv").Rows.ToDictionary(row => row.Int("id"));
        // Furniture without a row in the looks table is dropped here, which ToPiece relies on when
        // it looks the row up. A restaurant without layout rows gets an empty group and is painted
        // unfurnished.
        var layouts = workspace.Master.Get<RestaurantLayoutMaster>().Where(row => looks.ContainsKey(row.FurnitureId)).ToLookup(row => (row.CountryId, row.Level), ToPiece);
        return workspace.Master.Get<RestaurantMaster>().Select(restaurant => Painter.ToAsset(
            new($"Restaurant/Album/{restaurant.RestaurantId}/restaurant_{restaurant.RestaurantId}.png", Width, Height, canvas => Paint(canvas, restaurant, layouts[(restaurant.CountryId, restaurant.Level)]))
            {
                PixelsPerUnit = 1,
            }));

        Piece ToPiece(RestaurantLayoutMaster row)
        {
            var kind = furniture[row.FurnitureId];
            var size = new RestaurantContentSize(kind.Width, kind.Height, kind.Depth);
            var facing = (Direction)row.Direction;
            return new(looks[row.FurnitureId], facing, new(row.PosZ, size, RestaurantContentRect.Footprint(row.GetPosition(), size, facing)));
        }
    }

    static void Paint(SKCanvas canvas, RestaurantMaster restaurant, IEnumerable<Piece> pieces)
    {
        // Puts the origin, the room's near corner, at x 375 and y about 829.6. Middle is
        // multiplied by hand because the scale is applied only afterwards.
        canvas.Translate(Width / 2, Height / 2 + Middle * Scale);
        canvas.Scale(Scale);
        GardenBook.PaintWhole(canvas, restaurant.CountryId);
        RoomBook.PaintWhole(canvas, RoomBook.HouseOf(restaurant.CountryId, restaurant.Level));
        var left = pieces.ToList();
        while (left.Count > 0)
        {
            // Takes the first piece that stands in front of no other one left. If pieces block
            // each other in a circle there is none, and taking the first keeps the loop going to
            // its end.
            var farthest = left.Find(piece => !left.Exists(other => other != piece && piece.Volume.IsDepthFront(other.Volume))) ?? left[0];
            left.Remove(farthest);
            var rect = farthest.Volume.Rect;
            var place = FloorGeometry.ToWorld(new(rect.left, rect.bottom)) * 100;
            // World heights grow upwards and canvas heights downwards, hence −place.Y. The shift
            // moves from the footprint's corner to its middle: 3 by 1 cells give 12.5 × (3 − 1) =
            // 25, a square gives 0.
            FurnitureBook.Paint(canvas, farthest.Row, farthest.Facing, place.X + 12.5f * (rect.right - rect.left - rect.top + rect.bottom), -place.Y);
        }
    }
}
