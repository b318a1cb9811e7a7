using Studio.Clay.Rooms;

namespace Studio.Checks;

/// <summary>Everybody who sits or works somewhere shows his face: nobody and nothing tall stands close before him.</summary>
sealed class FaceCheck : ICheck
{
    /// <summary>Somebody nearer must stand so many cells aside, or so many lower on the screen.</summary>
    const int Aside = 3, Lower = 7;

    /// <summary>From feet to chin, in units of the canvas; a row of cells is half as high as a cell.</summary>
    const float Chin = 51, Row = FloorGeometry.CellHeight * 50;

    /// <summary>Beyond that, the sides of the screen cut people off.</summary>
    const int Widest = 16;

    /// <summary>Where somebody is seen: columns to the right, rows up.</summary>
    readonly record struct Spot(object Row, int Column, int Height)
    {
        public Spot(object row, Cell cell) : this(row, cell.X - cell.Y, cell.X + cell.Y) { }

        public bool IsHiddenBy(Spot other) => Math.Abs(Column - other.Column) < Aside && Height >= other.Height && Height - other.Height < Lower;
    }

    public void Run(CheckContext context)
    {
        var kinds = context.All<FurnitureMaster>().ToDictionary(row => row.FurnitureId);
        var places = context.All<RestaurantPositionMaster>().Where(place => place.Type != (int)RestaurantPositionType.Entrance).ToLookup(row => (row.CountryId, row.Level));
        foreach (var floor in context.All<RestaurantLayoutMaster>().GroupBy(row => (row.CountryId, row.Level)))
        {
            List<Spot> people =
            [
                .. floor.Where(piece => kinds[piece.FurnitureId].Type == (int)FurnitureType.Chair).Select(chair => new Spot(chair, chair.GetPosition())),
                .. places[floor.Key].Select(place => new Spot(place, place.GetPosition())),
            ];
            foreach (var person in people)
            {
                if (Math.Abs(person.Column) > Widest) context.Report(person.Row, $"level {floor.Key.Level}: the side of the screen cuts off who is here");
                foreach (var other in people)
                    if (other != person && person.IsHiddenBy(other)) context.Report(person.Row, $"level {floor.Key.Level}: who is here is hidden by whoever is at {Name(context, other)}");
                foreach (var piece in floor)
                    if (Hides(piece, kinds[piece.FurnitureId], person)) context.Report(piece, $"level {floor.Key.Level}: hides the face of whoever is at {Name(context, person)}");
            }
        }
    }

    static string Name(CheckContext context, Spot spot) => $"{context.Rows.OriginOf(spot.Row)}";

    static bool Hides(RestaurantLayoutMaster piece, FurnitureMaster kind, Spot person)
    {
        if (kind.Type != (int)FurnitureType.Decoration || kind.FurnitureId == Tables.Furnishing.Wall) return false;
        var high = Carpenter.HeightOf(kind.Height) * FloorView.Scale * 0.866f;
        var rect = RestaurantContentRect.Footprint(piece.GetPosition(), new(kind.Width, kind.Height, kind.Depth), (Direction)piece.Direction);
        return rect.Cells().Select(cell => new Spot(piece, cell))
            .Any(cell => Math.Abs(cell.Column - person.Column) < Aside - 1 && cell.Height < person.Height && high - (person.Height - cell.Height) * Row > Chin);
    }
}
