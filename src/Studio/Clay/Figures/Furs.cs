namespace Studio.Clay.Figures;

/// <summary>The colours of the animals, measured from their face pictures.</summary>
static class Furs
{
    public static readonly Glaze
        White = Glaze.Of(0xB3A2DA, 0xE6E1F0, 0xFBFAFF),
        Dark = Glaze.Of(0x241A22, 0x3B2F35, 0x6A5B60),
        Rabbit = Glaze.Of(0xC4B3DA, 0xDED9E4, 0xF8F6FA),
        Orange = Glaze.Of(0xE35A45, 0xFA7B26, 0xFFA23C),
        Cream = Glaze.Of(0xE79BA0, 0xFBCFA0, 0xFFE7BF),
        Chick = Glaze.Of(0xFB8F45, 0xFFC62E, 0xFFEA50),
        Grey = Glaze.Of(0x857A96, 0x9F9FA4, 0xC5C7CD),
        Yellow = Glaze.Of(0xFF807A, 0xF9A42E, 0xFFCA38),
        Panda = Glaze.Of(0xBEA2D8, 0xDDD0EC, 0xFAF6FE),
        Navy = Glaze.Of(0x3B2F6B, 0x544C8E, 0x7671B0),
        Dog = Glaze.Of(0xC98068, 0xF5B68A, 0xFFD9B0),
        DogEar = Glaze.Of(0x5F3A44, 0x8A5A52, 0xA97B70),
        Frog = Glaze.Of(0x1E8A74, 0x3CB891, 0x6BEBA9),
        FrogBelly = Glaze.Of(0xF78D82, 0xFEC663, 0xFFE08A),
        Tiger = Glaze.Of(0xC9482E, 0xF07428, 0xFFA758),
        TigerStripe = Glaze.Of(0x2E2440, 0x453C55, 0x6E647F),
        Pig = Glaze.Of(0xFC3B9C, 0xFE89B0, 0xFEC1D2),
        Hamster = Glaze.Of(0xD76E66, 0xFAAB7E, 0xFFCB96),
        Lion = Glaze.Of(0xE0703A, 0xF8A42E, 0xFFC84A),
        Mane = Glaze.Of(0x5F2B4E, 0x8A5A5A, 0xAF7A74),
        Cow = Glaze.Of(0xB8A8D4, 0xEAE4F2, 0xFFFFFF),
        CowPatch = Glaze.Of(0x46404E, 0x605E65, 0x74727A, 0.04f),
        CowPink = Glaze.Of(0xE07A9A, 0xF9A8B0, 0xFCC9C4),
        Monkey = Glaze.Of(0x5A2A50, 0x7C5050, 0xA4786A),
        MonkeySkin = Glaze.Of(0xD07A90, 0xF0A4A0, 0xFFC6BE),
        Raccoon = Glaze.Of(0x85809A, 0xB4B0BA, 0xD2D0DA),
        Wolf = Glaze.Of(0x6A6680, 0x9C999E, 0xBEBEC6),
        WolfPale = Glaze.Of(0xA89CC0, 0xD4CEDE, 0xEFEBF4),
        Polar = Glaze.Of(0xC4B8DE, 0xF0EEF8, 0xFFFFFF),
        Bear = Glaze.Of(0x6F3A50, 0x935C54, 0xB9806E),
        Mouse = Glaze.Of(0x997DB7, 0xC7B5DE, 0xE6E0F0),
        Owl = Glaze.Of(0x5A2C44, 0x7F5244, 0xA87A5E);
}
