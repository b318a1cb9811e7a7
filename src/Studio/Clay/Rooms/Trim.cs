/*
 * Turns a style name such as "marble2" into four glazes that go together. Of splits off the last
 * character as the variant and matches the rest to a series, then Pick reads each list at that
 * same variant. The lists of a series are therefore matched by position, and a change in one
 * alters the whole set.
 */
using static Studio.Clay.Rooms.Materials;

namespace Studio.Clay.Rooms;

/// <summary>The materials that a series of furniture shares.</summary>
/// <param name="Body">What it is built of.</param>
/// <param name="Top">Tops and seats.</param>
/// <param name="Cloth">Cushions, cloths and shades.</param>
/// <param name="Accent">Handles, rims and feet.</param>
sealed record Trim(Glaze Body, Glaze Top, Glaze Cloth, Glaze Accent)
{
    /// <summary>
    /// Wine and Olive serve the terracotta series, Dove and Sky the marble one, and the others
    /// chrome.
    /// </summary>
    static readonly Glaze
        Wine = Glaze.Of(0x7A2A44, 0xB84A5C, 0xE08A8C), Olive = Glaze.Of(0x5A6A2E, 0x9CAA4E, 0xCDD68A), Sky = Glaze.Of(0x4A7AB0, 0x86B8E4, 0xC4E2F8),
        Dove = Glaze.Of(0x8A8EB4, 0xC8CCE2, 0xF0F2FA, 0.2f), Cherry = Glaze.Of(0xA42A3A, 0xE84A4A, 0xFF8A7A, 0.45f), Turquoise = Glaze.Of(0x2F8F9A, 0x5ECBCB, 0xB0F0E8, 0.45f),
        Lemon = Glaze.Of(0xD9982A, 0xFFD84A, 0xFFF2A0, 0.4f), Candy = Glaze.Of(0xD9588E, 0xFF9AC0, 0xFFD0E0, 0.45f), Navy = Glaze.Of(0x2A3468, 0x4A5A9C, 0x8090C8, 0.4f);

    /// <summary>"wood3": the third variant of the country's own materials.</summary>
    public static Trim Of(string style)
    {
        // "wood3" gives 2, an index from 0. The name must not be empty, and its last character is
        // cut off whatever it is.
        var variant = style[^1] - '1';
        // Names that match no series get the wooden set, which is also how "wood" itself is
        // reached.
        return style[..^1] switch
        {
            "terracotta" => new(
                Pick(variant, Walnut, Oak, Terracotta, Walnut, Oak), Pick(variant, Terracotta, Honey, Oak, Honey, Terracotta),
                Pick(variant, Red, Green, Mustard, Wine, Olive), Pick(variant, Walnut, Terracotta, Walnut, Gold, Walnut)),
            "marble" => new(
                Pick(variant, Dove, Marble, Slate, Marble, Dove), Marble, Pick(variant, Sky, Rose, Lilac, Mint, Indigo), Gold),
            "chrome" => new(
                Pick(variant, Cherry, Turquoise, Lemon, Candy, Navy), China, Pick(variant, Cherry, Turquoise, Lemon, Candy, Navy), Steel),
            "steel" => new(Pick(variant, Steel, Mint, Steel, Steel, Steel), Steel, Red, Charcoal),
            _ => new(
                Pick(variant, Oak, Walnut, Honey, Oak, Walnut), Pick(variant, Honey, Oak, Honey, Honey, Oak),
                Pick(variant, Red, Indigo, Green, Mustard, Rose), Pick(variant, Walnut, Gold, Oak, Walnut, Gold)),
        };
    }

    /// <summary>
    /// Clamping keeps odd variants in range: '0' gives the first choice and '9' the last. At least
    /// one choice is needed.
    /// </summary>
    static Glaze Pick(int variant, params Glaze[] choices) => choices[Math.Clamp(variant, 0, choices.Length - 1)];
}
