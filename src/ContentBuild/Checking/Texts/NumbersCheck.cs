/*
 * Holds English sentences against the numbers that the game uses. The pairs of key and number come
 * from constants in code and from the achievements for combos, and each pair whose text lacks its
 * number becomes a fault of the English table.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Quillo.ContentBuild.Checking.Tables;
using Quillo.Game.Activities.Achievements;
using Quillo.Game.Activities.CookingMasterCup;
using Quillo.Game.Activities.HalloweenCandy;
using Quillo.Game.Data;
using Quillo.Game.Data.Rules;
using Quillo.Game.Level.Rules;

namespace Quillo.ContentBuild.Checking.Texts;

/// <summary>A sentence that names a number keeps to what the game counts. The English one stands for all languages.</summary>
public sealed partial class NumbersCheck : ICheck
{
    private const string English = "Configs/Cooking/LocaleConfig/locale_en";

    /// <summary>
    /// The place in the array is the number: Words[3] is "three".
    /// </summary>
    private static readonly string[] Words = ["no", "one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];

    private static readonly (string Key, int Number)[] Fixed =
    [
        ("Boost_4_desc", GameCommonConst.C_AddCustomerCountOnce),
        ("UI_cup_help1", CookingMasterCupActivityModel.LevelsOfStage),
        ("UI_candy_notice", HalloweenCandyModel.Pumpkins),
    ];

    public IEnumerable<Problem> Run(ContentFolders folders)
    {
        if (!Directory.Exists(Path.Combine(folders.Source, "texts")))
            return [];

        var reader = new TableFileReader(folders);
        // A lookup gives an empty sequence for an unknown key, where a dictionary would throw, and
        // it accepts a key that is there twice.
        var texts = reader.Read(English, TableSetJson.Default.ListLocaleItemConfig).ToLookup(static row => row.Key, static row => row.Value);
        // The description is a reference such as "&key.X"; without its prefix it is the key X.
        // Arg1 has to be a whole number, or parsing throws.
        var combos = (reader.Read(ContentTables.GamePath, TableSetJson.Default.GameTables).AchievementConfigs ?? [])
            .Where(static award => award.Type == (int)EAchievementType.COMBO)
            .Select(static award => (award.Desc.Replace("&key.", ""), int.Parse(award.Arg1, CultureInfo.InvariantCulture)));
        // A key without any text is reported as well, since there is nothing that could name the
        // number.
        reader.Add(English, Fixed.Concat(combos)
            .Where(promise => !texts[promise.Item1].Any(text => Names(text, promise.Item2)))
            .Select(static promise => new TableFault(promise.Item1, "en", $"the game counts {promise.Item2}, and the text does not say so")));
        return reader.Problems;
    }

    /// <summary>
    /// Compares whole words: 5 is found in "5 guests" and "Five guests", but not in "15 guests".
    /// Above ten there is no word, so only digits count.
    /// </summary>
    private static bool Names(string text, int number) => WordsIn().Matches(text)
        .Any(word => word.Value == $"{number}" || word.Value.Equals(Words.ElementAtOrDefault(number), StringComparison.OrdinalIgnoreCase));

    [GeneratedRegex(@"\w+")]
    private static partial Regex WordsIn();
}
