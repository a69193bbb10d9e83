/*
 * Registers the developers' switches with a `DriveScript` and carries them out. `AddTo` binds each
 * name to a private iterator, which reads its words through `DriveContext` and then sets a flag or
 * calls a method on a shared manager. None of these iterators yields a wait, so a command is over
 * in the step in which it starts. What they change lives in the managers and not here. Words that
 * cannot be used raise a `DriveException` with a message for whoever wrote the script.
 */
using System.Globalization;
using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Activities.PiggyBank;
using Quillo.Game.Ads;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Difficulty;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Remote;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Stories;
using Quillo.Game.Level.Host;
using Quillo.Game.Lobby.Window;
using Quillo.Game.Net.Players;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Offers.NewChef;
using Quillo.Game.Offers.Starter;
using Quillo.Game.States;
using Quillo.Game.Store.Payments;
using Quillo.Game.Store.Sales;
using Quillo.Game.Systems;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.DevTools;

/// <summary>The switches of developers, for scripts and for their page.</summary>
internal static class DebugCommands
{
    private static DebugModel Model => Manager<DebugModel>.Instance;

    /// <summary>
    /// Turns a closed home into a message for the script, where a plain null would only fail at the
    /// call that follows.
    /// </summary>
    private static UIDecorationMainController Home => UIDecorationMainController.Opened ?? throw new DriveException("the home is not open");

    /// <summary>
    /// The name is what a script writes, and the third argument is an example of the words behind
    /// it. The developers' page copies name and example into its input line, so an example should
    /// run as it stands: "speed" with "3" becomes "speed 3". An empty example marks a command that
    /// reads no words.
    /// </summary>
    public static void AddTo(DriveScript script)
    {
        script.Add("ad-group", AdGroup, "2", "offers the videos of another group of players; -1 for the player's own");
        script.Add("ads-now", AdsNow, "", "lets the next clip of its own accord come at once");
        script.Add("all-features", AllFeatures, "on", "shows every feature from the first level on");
        script.Add("endless-energy", EndlessEnergy, "10", "lets playing cost nothing for that many minutes from now; 0 ends it");
        script.Add("forget-chef", ForgetChef, "", "lets the offer of more gems for new chefs begin anew");
        script.Add("forget-guides", ForgetGuides, "", "lets the guides of the home begin anew");
        script.Add("fund-spoons", FundSpoons, "", "gives the golden spoon of each restaurant what its won levels have brought, and no more");
        script.Add("left-buttons", LeftButtons, "", "takes the buttons on the left of the home away, or brings them back");
        script.Add("level-group", LevelGroup, "2", "plays the levels of another group of players; -1 for the player's own");
        script.Add("owned", Owned, "", "tells what the player has bought for good, or for a time");
        script.Add("paid", Paid, "5", "brings that row of the store's table as if it had been paid");
        script.Add("piggy", Piggy, "50", "puts that many gems into the piggy bank; \"none\" lets him come anew");
        script.Add("room-reward", RoomReward, "", "gives what the room brings when all of it is furnished");
        script.Add("speed", Speed, "3", "lets the running level go that many times as fast");
        script.Add("starter-pack", StarterPack, "on", "offers the pack for beginners for ever");
        script.Add("story", Story, "1000101", "tells a story");
        script.Add("street-lock", StreetLock, "on", "keeps the Food Street closed");
        script.Add("text-keys", TextKeys, "", "shows the keys of texts in place of the texts, until the game ends");
        script.Add("window-scale", WindowScale, "0.9", "makes windows larger or smaller on screens that are nearly square; 0 for the usual");
    }

    private static IEnumerator<Wait?> AdGroup(DriveContext context, IReadOnlyList<string> arguments)
    {
        Model.DebugADGroup = DriveContext.Int(arguments, 0);
        // `SetAdConfig` takes no argument, so the group has to be in the model before this call.
        Manager<AdLogicModel>.Instance.SetAdConfig();
        yield break;
    }

    private static IEnumerator<Wait?> AdsNow(DriveContext context, IReadOnlyList<string> arguments)
    {
        // Printed before the reset, so the script sees the figures that held until now.
        context.Output.WriteLine(AdFigures.Tell());
        Manager<AdLogicManager>.Instance.ResetAdCD();
        yield break;
    }

    private static IEnumerator<Wait?> AllFeatures(DriveContext context, IReadOnlyList<string> arguments)
    {
        // Only the exact word "on" switches it on. Any other word, "On" among them, switches it
        // off, and the same goes for "starter-pack" and "street-lock".
        Model.OpenAllModule = DriveContext.Text(arguments, 0) == "on";
        yield break;
    }

    private static IEnumerator<Wait?> EndlessEnergy(DriveContext context, IReadOnlyList<string> arguments)
    {
        // The script counts in minutes and the call in milliseconds: 10 becomes 600,000, and 0
        // stays 0, which ends the endless energy.
        EnergyUtils.Current.SetEnergyUnlimitedTimeDirectly(DriveContext.Int(arguments, 0) * 60_000);
        yield break;
    }

    private static IEnumerator<Wait?> ForgetChef(DriveContext context, IReadOnlyList<string> arguments)
    {
        Manager<NewChefModel>.Instance.Debug_clear();
        yield break;
    }

    private static IEnumerator<Wait?> ForgetGuides(DriveContext context, IReadOnlyList<string> arguments)
    {
        GlobalSystem<GuideSubSystem>.Instance.ResetStorage();
        yield break;
    }

    private static IEnumerator<Wait?> FundSpoons(DriveContext context, IReadOnlyList<string> arguments)
    {
        Manager<CookingFundModel>.Instance.SetBasedScoreForDebug();
        yield break;
    }

    private static IEnumerator<Wait?> LeftButtons(DriveContext context, IReadOnlyList<string> arguments)
    {
        Home.DebugSetCookingVisible();
        yield break;
    }

    private static IEnumerator<Wait?> LevelGroup(DriveContext context, IReadOnlyList<string> arguments)
    {
        Model.DebugLevelGroup = DriveContext.Int(arguments, 0);
        // As with the videos, the group is stored first, because the call that follows gets no
        // argument to learn it from.
        Manager<DynamicLevelModel>.Instance.GetRemotoConfig();
        yield break;
    }

    private static IEnumerator<Wait?> Owned(DriveContext context, IReadOnlyList<string> arguments)
    {
        context.Output.Write(Manager<IAPManager>.Instance.GetOwnedProductsFormatString());
        yield break;
    }

    private static IEnumerator<Wait?> Paid(DriveContext context, IReadOnlyList<string> arguments)
    {
        var product = DriveContext.Int(arguments, 0);
        // Looked up in the store's table first, so that a wrong number ends with a message and
        // never reaches the code that handles a payment.
        if (!Manager<GameConfigManager>.Instance.ShopConfigsDic.ContainsKey(product))
            throw new DriveException($"the store has no product {product}");
        StoreSaleModel.Debug_Rechargeuccess(product);
        yield break;
    }

    private static IEnumerator<Wait?> Piggy(DriveContext context, IReadOnlyList<string> arguments)
    {
        var piggy = Manager<PiggyBankActivityModel>.Instance;
        // The word is compared before anything is read as a number, since "none" is not one. A
        // number is added to what the bank holds and does not replace it: 50 on top of 120 makes
        // 170.
        if (DriveContext.Text(arguments, 0) == "none")
            piggy.DEBUG_ClearStorageActivityData();
        else
            piggy.Data.DiamondData += DriveContext.Int(arguments, 0);
        yield break;
    }

    private static IEnumerator<Wait?> RoomReward(DriveContext context, IReadOnlyList<string> arguments)
    {
        UIDecorationMainController.DebugFinishRoomReward();
        yield break;
    }

    private static IEnumerator<Wait?> Speed(DriveContext context, IReadOnlyList<string> arguments)
    {
        // Read as a fraction, so "0.5" is accepted as well as "3".
        Main.Game.GetTinyGame().SetSpeedRatio(Number(arguments));
        yield break;
    }

    private static IEnumerator<Wait?> StarterPack(DriveContext context, IReadOnlyList<string> arguments)
    {
        Manager<StarterPackModel>.Instance.OpenForever = DriveContext.Text(arguments, 0) == "on";
        yield break;
    }

    private static IEnumerator<Wait?> Story(DriveContext context, IReadOnlyList<string> arguments)
    {
        var story = DriveContext.Int(arguments, 0);
        // `StartDialog` answers only yes or no, so the message has to name both reasons for a no.
        // Without the throw, a script would go on as if the story were showing.
        if (!GlobalSystem<StorySubSystem>.Instance.StartDialog(story, null))
            throw new DriveException($"the story {story} is told, or there is none");
        yield break;
    }

    private static IEnumerator<Wait?> StreetLock(DriveContext context, IReadOnlyList<string> arguments)
    {
        Manager<FSModel>.Instance.FSDebugLock = DriveContext.Text(arguments, 0) == "on";
        yield break;
    }

    private static IEnumerator<Wait?> TextKeys(DriveContext context, IReadOnlyList<string> arguments)
    {
        Manager<LocalizationManager>.Instance.ForceShowKey();
        yield break;
    }

    private static IEnumerator<Wait?> WindowScale(DriveContext context, IReadOnlyList<string> arguments)
    {
        // Stored as it is read, with no limits checked here.
        Model.WindowScale = Number(arguments);
        yield break;
    }

    /// <summary>
    /// Reads the first word for the commands that take fractions. The invariant culture makes the
    /// point the decimal sign whatever language the computer speaks, so "0.9" means the same in a
    /// script everywhere. Anything that cannot be read raises an error that quotes the word.
    /// </summary>
    private static float Number(IReadOnlyList<string> arguments) =>
        float.TryParse(DriveContext.Text(arguments, 0), CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new DriveException($"'{arguments[0]}' is no number");
}
