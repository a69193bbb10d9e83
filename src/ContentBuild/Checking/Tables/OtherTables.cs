/*
 * Reads tables so that whatever the reader finds wrong in them comes to light; the results
 * themselves are not used. The larger ones are named one by one, while the small ones are found by
 * their row class, through reflection.
 */
using System.Reflection;
using Quillo.Game.Activities.Endless;
using Quillo.Game.Activities.NoDieChallenge;
using Quillo.Game.Data;
using Quillo.Game.Data.Rows;
using Quillo.Game.Gallery.Holidays;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Level.Guides;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Offers.Energy;
using Quillo.Game.UI.Windows;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>Tables with no rules between their rows: it is enough that the game can read them.</summary>
internal static class OtherTables
{
    public static void Check(TableFileReader reader)
    {
        // The one table here that brings rules of its own, which look at single steps.
        reader.Read("Configs/Cooking/GuideConfig/gameguide", GuideJson.Default.GGTables, LessonRules.Check);
        reader.Read("Configs/Cooking/CommonConfig/dynamiclevel", TableSetJson.Default.DynamicLevelTables);
        reader.Read(ConflictDialogManager.Path, TableSetJson.Default.ConflictTables);
        reader.Read(GalleryConfigManager.ActivityPath, GalleryActivityJson.Default.GalleryActivityTables);
        reader.Read(BuyEnergyBundleConfigManager.Path, BuyEnergyBundleJson.Default.BuyEnergyBundleTables);
        reader.Read(CFConfigManager.Path, CFJson.Default.CFTables);
        reader.Read(EveningWaves.Path, EndlessJson.Default.EveningWaves);
        reader.Read(NoDieChallengeTables.LevelsPath, NoDieChallengeJson.Default.NoDieChallengeTables);

        // Of the small tables, the game does without those that nobody has written.
        var read = typeof(OtherTables).GetMethod(nameof(ReadIfThere), BindingFlags.NonPublic | BindingFlags.Static)!;
        // A new row class that derives from TableBase is covered without a change here. Its type
        // is only known at run time, hence the call through MakeGenericMethod; what it throws
        // arrives wrapped in a TargetInvocationException.
        foreach (var row in typeof(TableBase).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(TableBase)) && !type.IsAbstract))
            read.MakeGenericMethod(row).Invoke(null, [reader]);
    }

    /// <summary>
    /// Called only by reflection, which looks for a private static method: making it public or an
    /// instance method would leave the search with null.
    /// </summary>
    private static void ReadIfThere<T>(TableFileReader reader)
        where T : TableBase
    {
        if (reader.HasRows<T>())
            reader.ReadRows<T>();
    }
}
