namespace Studio.Clay.Dishes;

sealed partial class Helping
{
    static readonly Glaze
        Pasta = Glaze.Of(0xD08A2A, 0xF8CE62, 0xFFEBA0, 0.22f), Cream = Glaze.Of(0xD9B89A, 0xFFF1D2, 0xFFFDF2, 0.2f), Toast = Glaze.Of(0x9A5A20, 0xDE9A4A, 0xF8CC84, 0.12f),
        Tomato = Glaze.Of(0xA81E22, 0xEE4630, 0xFF8A66, 0.45f), Green = Glaze.Of(0x2E6A2C, 0x5DAE3C, 0xA6DC6C, 0.25f), PaleGreen = Glaze.Of(0x6A9A3A, 0xB4DC6A, 0xE2F6AC, 0.2f),
        Cheese = Glaze.Of(0xC97A1C, 0xFFCB4A, 0xFFEB9A, 0.3f), Mozzarella = Glaze.Of(0xCDBBC4, 0xFFFAF2, 0xFFFFFF, 0.25f), Yolk = Glaze.Of(0xD8761A, 0xFFB22E, 0xFFE27A, 0.6f),
        Bacon = Glaze.Of(0x9A2E2E, 0xE0685A, 0xFFB49A, 0.3f), Dark = Glaze.Of(0x2A2230, 0x4A3C42, 0x7A6A6E, 0.3f), Lemon = Glaze.Of(0xD09A10, 0xFFDF48, 0xFFF59A, 0.35f),
        Shell = Glaze.Of(0x5A4A6A, 0x9C8CAE, 0xD8CCE4, 0.4f), Clam = Glaze.Of(0xC98A5A, 0xFFD3A0, 0xFFEED6, 0.3f), Sauce = Glaze.Of(0x6E1E16, 0xB8442A, 0xE8835A, 0.35f),
        Brown = Glaze.Of(0x5A2E1A, 0x9A5A34, 0xD0935E, 0.25f), Cocoa = Glaze.Of(0x3A1E16, 0x6A3C2A, 0x9A664A, 0.2f), Orange = Glaze.Of(0xC9561A, 0xFF9632, 0xFFC67A, 0.4f),
        Salmon = Glaze.Of(0xC95A3A, 0xFF9A72, 0xFFCAAE, 0.25f), Pink = Glaze.Of(0xC9607E, 0xFFA6BC, 0xFFD8E0, 0.25f), Lilac = Glaze.Of(0x7A5AAA, 0xB79AE2, 0xE2D2F8, 0.25f),
        Berry = Glaze.Of(0x2E3A7A, 0x5A6AC0, 0x9AA8EA, 0.45f), Grape = Glaze.Of(0x4A2268, 0x8A4AB0, 0xC496DE, 0.6f), Red = Glaze.Of(0xA01830, 0xE83A4A, 0xFF8A8A, 0.5f),
        Gold = Glaze.Of(0xC98A14, 0xFFCB3C, 0xFFEC94, 0.55f), Syrup = Glaze.Of(0x8A3A10, 0xD9781E, 0xFFBA5A, 0.8f), Avocado = Glaze.Of(0x7A9A2A, 0xC4DC62, 0xE8F6A4, 0.25f),
        Mushroom = Glaze.Of(0x8A6048, 0xC99A76, 0xEFCFAE, 0.2f), Silver = Glaze.Of(0x5A6A7A, 0x9AB0BE, 0xDCE8EE, 0.4f), Ham = Glaze.Of(0xB84A52, 0xF08A86, 0xFFC6BC, 0.25f),
        Mitarashi = Glaze.Of(0x7A3410, 0xB8621E, 0xD98A3C, 0.5f);
}
