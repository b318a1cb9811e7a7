/*
 * Turns named text rows of UserDefineMaster into floats for the puzzle and its gimmicks. Each
 * getter passes one key constant to GetFloatValue, which finds the row and parses its text with
 * the invariant culture; the three whose values are stored in hundredths then divide by
 * VALUE_PERCENTAGE. The getters keep no result, so each read searches and parses again.
 */
using System.Globalization;

namespace Data;

public sealed partial class UserDefineMasterTable
{
    /// <summary>
    /// The strings must equal define_key in the master data: renaming a constant does no harm, but
    /// changing its value breaks the lookup.
    /// </summary>
    public const string GIMMICK_BASE_SCORE_BELTCONVEYOR = "GIMMICK_BASE_SCORE_BELTCONVEYOR";
    public const string GIMMICK_BASE_SCORE_LINE = "GIMMICK_BASE_SCORE_LINE";
    public const string GIMMICK_BASE_SCORE_PELLOWIND = "GIMMICK_BASE_SCORE_PELLOWIND";
    public const string GIMMICK_DESCRIPTION_BELTCONVEYOR = "GIMMICK_DESCRIPTION_BELTCONVEYOR";
    public const string GIMMICK_DESCRIPTION_FOODBOX = "GIMMICK_DESCRIPTION_FOODBOX";
    public const string GIMMICK_DESCRIPTION_LINE = "GIMMICK_DESCRIPTION_LINE";
    public const string GIMMICK_DESCRIPTION_PELLOWIND = "GIMMICK_DESCRIPTION_PELLOWIND";
    public const string GIMMICK_NAME_BELTCONVEYOR = "GIMMICK_NAME_BELTCONVEYOR";
    public const string GIMMICK_NAME_FOODBOX = "GIMMICK_NAME_FOODBOX";
    public const string GIMMICK_NAME_LINE = "GIMMICK_NAME_LINE";
    public const string GIMMICK_NAME_PELLOWIND = "GIMMICK_NAME_PELLOWIND";
    public const string GIMMICK_SCORE_MULTIPLIER = "GIMMICK_SCORE_MULTIPLIER";
    public const string PUZZLE_ADD_TIME = "PUZZLE_ADD_TIME";
    public const string PUZZLE_CLOG_TIME = "PUZZLE_CLOG_TIME";
    public const string PUZZLE_COMBO_FEVER_START = "PUZZLE_COMBO_FEVER_START";
    public const string PUZZLE_COMBO_FEVER_TIME = "PUZZLE_COMBO_FEVER_TIME";
    public const string PUZZLE_COMBO_SCORE_RATE = "PUZZLE_COMBO_SCORE_RATE";
    public const string PUZZLE_COMBO_TIME = "PUZZLE_COMBO_TIME";
    public const string PUZZLE_FEVERCOMBO_SCORE_RATE = "PUZZLE_FEVERCOMBO_SCORE_RATE";
    public const string PUZZLE_REMAINING_TIME_SCORE = "PUZZLE_REMAINING_TIME_SCORE";
    public const string PUZZLE_STANDARD_SCORE = "PUZZLE_STANDARD_SCORE";
    public const string PUZZLE_TIME_RECOVER = "PUZZLE_TIME_RECOVER";

    /// <summary>Rates and regained times are stored in hundredths.</summary>
    const float VALUE_PERCENTAGE = 100;

    /// <summary>
    /// A stored 50 gives 0.5.
    /// </summary>
    public float GetPuzzleTimeRecover => GetFloatValue(PUZZLE_TIME_RECOVER) / VALUE_PERCENTAGE;

    /// <summary>
    /// Stored whole, unlike the regained time above; dividing it too would make it a hundred times
    /// too short.
    /// </summary>
    public float GetPuzzleClogTime => GetFloatValue(PUZZLE_CLOG_TIME);

    public float GetPuzzleComboTime => GetFloatValue(PUZZLE_COMBO_TIME);

    public float GetPuzzleComboFeverTime => GetFloatValue(PUZZLE_COMBO_FEVER_TIME);

    public float GetPuzzleComboFeverStart => GetFloatValue(PUZZLE_COMBO_FEVER_START);

    /// <summary>
    /// Thousands separators are accepted, so 1,000 and 1000 in the data give the same score. A
    /// decimal comma is dropped in the same way: 1,5 is read as 15, so fractions need a point.
    /// </summary>
    public float GetPuzzleStandardScore => GetFloatValue(PUZZLE_STANDARD_SCORE);

    /// <summary>
    /// A stored 150 becomes the factor 1.5; a text that is no number becomes a rate of 0.
    /// </summary>
    public float GetPuzzleScoreRate => GetFloatValue(PUZZLE_COMBO_SCORE_RATE) / VALUE_PERCENTAGE;

    public float GetPuzzleFeverComboScoreRate => GetFloatValue(PUZZLE_FEVERCOMBO_SCORE_RATE) / VALUE_PERCENTAGE;

    public float GetPuzzleRemainingTimeScore => GetFloatValue(PUZZLE_REMAINING_TIME_SCORE);

    public float GetPuzzleAddTime => GetFloatValue(PUZZLE_ADD_TIME);

    /// <summary>
    /// Unlike the combo score rates, this multiplier is not divided, so 2 in the data means 2.
    /// </summary>
    public float GetGimmickScoreMultiplier => GetFloatValue(GIMMICK_SCORE_MULTIPLIER);

    public float GetGimmickBaseScoreBeltConveyor => GetFloatValue(GIMMICK_BASE_SCORE_BELTCONVEYOR);

    public float GetGimmickBaseScoreLine => GetFloatValue(GIMMICK_BASE_SCORE_LINE);

    public float GetGimmickBaseScorePelloWind => GetFloatValue(GIMMICK_BASE_SCORE_PELLOWIND);

    /// <summary>The constant as a number; 0 if its text is none.</summary>
    public float GetFloatValue(string key) =>
        float.TryParse(
            Find(key).Value, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var value)
            ? value
            : 0;
}
