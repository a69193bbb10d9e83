using System.Globalization;
using Quillo.Engine.Driving;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.HourlyBonus;
using Quillo.Game.Activities.LuckyDraw;
using Quillo.Game.Activities.ThanksGiving;
using Quillo.Game.Data.Maps;
using Quillo.Game.Gallery;
using Quillo.Game.Home;
using Quillo.Game.Level.Choice;
using Quillo.Game.Level.Robot;
using Quillo.Game.Level.Windows;
using Quillo.Game.Lobby.Buttons;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Upgrades;

namespace Quillo.Game.DevTools.Career;

/// <summary>
/// Plays the whole game by taps, like somebody who likes it: listens to the stories, follows the hand, takes what is
/// given, furnishes and upgrades with what there is, and plays the next level.
/// </summary>
internal sealed class CareerPlayer(DriveContext context, CareerDiary diary, PlayerHand hand)
{
    private const float SecondsBetweenTaps = 0.7f;

    /// <summary>Whoever cooks on and on, as an endless evening allows, makes mistakes in the end.</summary>
    private static readonly PlayerHand TiredHand = new(3);
    private const float MostExtraTime = 5 * 60;

    /// <summary>So often the same tap may do nothing before the player tries something else.</summary>
    private const int Patience = 4;

    /// <summary>So many looks without anything won, spent or begun mean that the game is stuck.</summary>
    private const int Despair = 400;

    private const string Home = "UIDecorationMain";
    private const string LevelWindow = "Common/LevelProperty";
    private const string WonLevel = LevelCompletedUIController.Path;
    private const string LostLevel = "Common/LevelRetry";
    private const string Story = "UIStory";
    private const string Upgrade = "Common/CookerLevelUpAtRestaurantUI";
    private const string Album = "Gallery/GalleryUI";
    private const string Store = "Common/StoreUI";
    private const string CardShop = "Gallery/GalleryFunctionsListPanel";
    private const string OpenedPack = "Gallery/GalleryCardLotteryResult";
    private const string CupcakeMachine = "Common/HourlyBonus";
    private const string Harvest = "ThanksGiving/ThanksGivingMainUI";
    private const string HarvestCard = "ThanksGiving/ThanksGivingPuzzleBuy";
    private const string Evening = "EndlessMode/EndlessMainUI";
    private const string EndedEvening = "EndlessMode/EndlessLevelCompletedUI";
    private const string Trail = "NoDieChallenge/NoDieChallengeMainUI";
    private const string Ride = "LuckyDraw/LuckyDrawMainUI";
    private const int CoinsToSpare = 2000;
    private const int GemsToSpare = 100;
    private const int PacksInSitting = 25;

    /// <summary>What costs gems and only lasts for the moment, such as one more evening.</summary>
    private const int TreatsInSitting = 2;
    private const string Kitchen = "Common/GameUI";

    /// <summary>A piece of furniture, or the broom, is dragged to where it belongs.</summary>
    private const string Bubble = "TouchPointOrigin/MiddleImage";

    /// <summary>They stand above all windows.</summary>
    private static readonly string[] Counters = ["UICurrencyGroup", "FS_UICurrencyGroup"];

    private static readonly string[] Guides = ["GuideOverlay/Arrow", "GuideOverlay/Mask", "UIGuidePortrait/Arrow", "UIGuidePortrait/Mask"];

    private readonly Sight _sight = new(context.Stage);
    private readonly Dictionary<(string Window, string Control), int> _tries = [];
    private readonly HashSet<string> _reminders = [];
    private string _news = "";
    private int _looksWithoutNews;
    private int _packs;
    private int _treats;
    private bool _hadEvening;

    /// <summary>One pack is always fine, for more there must be coins to spare; whoever loses a level needs them in the kitchen.</summary>
    private bool WantsPack =>
        _packs < PacksInSitting
        && !diary.IsLevelHard
        && Manager<CoinModel>.Instance.CoinNumber >= Manager<GalleryModelManager>.Instance.GetCardBagConfig().ItemPrice + (_packs == 0 ? 0 : CoinsToSpare + Savings);

    /// <summary>What the player saves for: the dearest piece that waits in the room.</summary>
    private static int Savings => Room is { } room
        ? room.CurrentOpenNode.Values.Select(room.GetCost).Where(static cost => cost.Id == (int)ResourceId.Coin).Select(static cost => cost.Count).DefaultIfEmpty().Max()
        : 0;

    private static HourlyBonusModel Machine => Manager<HourlyBonusModel>.Instance;

    private static bool CanImproveMachine =>
        Machine.GetHourlyBonusLevel() < Machine.GetMaxLevel() && Gems >= Machine.GetNextLevelConfig().CostDiamond + GemsToSpare;

    private static int Gems => Manager<DiamondModel>.Instance.DiamondNumber;

    /// <summary>While the lanterns burn, the street pays best.</summary>
    private static bool HasMoreInStreet =>
        !Street.IsInFSHome
        && !Manager<FSEnergyModel>.Instance.IsEnergyEmpty
        && GlobalSystem<LevelManager>.Instance.GetFsInfoData(Street.GetOpenedFSChapter()) is { Cooking_Id: var kitchen }
        && IsUnfinished(kitchen);

    /// <summary>Nothing is left to win in this part of the street, or no light to win it by.</summary>
    private static bool IsDoneInStreet => Street.IsInFSHome && (!LevelRoad.HasNext || EnergyUtils.IsEnergyEmpty);

    private static RoomLevel? Room => GlobalSystem<LevelManager>.Instance.CurrentRoomLevel;

    private static FSModel Street => Manager<FSModel>.Instance;

    /// <summary>Plays for that many seconds, or until there is no energy for another level.</summary>
    public IEnumerator<Wait?> Sit(float seconds)
    {
        var end = context.Stage.Time.Now + seconds;
        _reminders.Clear();
        _packs = _treats = 0;
        _hadEvening = false;

        // The hours since the last time count from the next look at the clock.
        yield return Wait.Seconds(SecondsBetweenTaps);
        while (true)
        {
            diary.Look();
            var isCooking = Cook.IsAtWork;
            Manager<RobotSettings>.Instance.IsOn = isCooking;
            Manager<RobotSettings>.Instance.Hand = context.Stage.Time.Now < end + MostExtraTime ? hand : TiredHand;
            if ((FindGuide() ?? FindBubble()) is { } guide)
            {
                Watch();
                yield return Wait.For(context.Stage.Routines.Start(Follow(guide)));
            }
            else if (!isCooking)
            {
                var seen = _sight.Look();
                if (IsAtHome(seen) && FindHomeWish(seen) is null && (context.Stage.Time.Now >= end || (EnergyUtils.IsEnergyEmpty && !Street.IsInFSHome && !HasMoreInStreet)))
                {
                    diary.Today.EnergyWaits += EnergyUtils.IsEnergyEmpty ? 1 : 0;
                    yield break;
                }

                Watch();
                yield return Act(seen, isTired: context.Stage.Time.Now >= end);
            }

            yield return Wait.Seconds(SecondsBetweenTaps);
        }
    }

    private static bool IsAtHome(IReadOnlyList<SeenControl> seen) => seen.Any(static control => control is { Window: Home, Name: "PlayButton" });

    private Wait? Act(IReadOnlyList<SeenControl> seen, bool isTired)
    {
        var front = seen.FirstOrDefault(static control => !Counters.Contains(control.Window))?.Window ?? "";
        diary.See(front);
        _hadEvening |= front == EndedEvening;
        var choices = seen.Where(control => control.Window == front && TriesOf(control) < Patience && !EndsGame(control)).ToList();
        var choice = front switch
        {
            Home => FindFineStyle(choices) ?? FindHomeWish(seen) ?? FindReminder(choices) ?? FindWayToMachine(choices) ?? FindWayToPacks(choices) ?? FindWayOn(choices),
            Album => WantsPack ? choices.Find(static control => control.Name == "__cardPackageBtn") : null,
            LevelWindow when EnergyUtils.IsEnergyEmpty => choices.Find(static control => control.Name == "close"),
            LevelWindow => FindBox(choices) ?? FindKitchenWish(choices) ?? FindWayOut(choices) ?? FindOtherLevel(choices) ?? FindBoost(choices) ?? choices.Find(static control => control.Name == "PlayButton"),
            CardShop => FindPack(choices),
            OpenedPack => FindNextPack(choices),
            CupcakeMachine => FindMachineStep(choices),
            Harvest => choices.Find(static control => control.Part.Get<ThanksGivingMainUICellController>() is { CanBuy: true }),
            HarvestCard => choices.Find(static control => control.Name == "__CostButton"),
            Evening when isTired || _hadEvening => choices.Find(static control => control.Name == "Close"),
            Trail when isTired => choices.Find(static control => control.Name == "Back"),

            // Its button leads to the next level while no ride is paid for.
            Ride when isTired && !Manager<LuckyDrawActivityModel>.Instance.CanRecive => choices.Find(static control => control.Name == "Close"),
            Store => choices.Find(static control => control.Name == "close"),

            // "Next" would lead past the room.
            WonLevel when Room is { CanPayNext: true } => choices.Find(static control => control.Name == "close"),
            LostLevel when isTired || diary.IsLevelHard => choices.Find(static control => control.Name == "__CloseButton"),
            LostLevel => FindBoost(choices),
            Upgrade => FindPayment(choices),
            _ => null,
        } ?? ChooseAnswer(choices);
        if (choice is null)
        {
            // A level begins or ends, or a curtain falls: there is nothing to do but to wait.
            if (front is "" or Kitchen)
                return null;
            context.Stage.Log.Info($"career: leaves {front}");
            context.Stage.Keys.Press("Escape");

            // Some windows only go by their button.
            foreach (var control in seen.Where(control => control.Window == front))
                _tries.Remove((front, control.Name));
            return null;
        }

        if (front is not (Home or Story))
            _tries[(front, choice.Name)] = TriesOf(choice) + 1;
        context.Stage.Log.Info($"career: {choice}");
        return Wait.For(context.Stage.Routines.Start(Hand.Tap(context.Stage, choice.Place)));
    }

    /// <summary>A little treat now and then is worth its gems.</summary>
    private SeenControl? ChooseAnswer(List<SeenControl> choices)
    {
        var isTreatFine = _treats < TreatsInSitting && Gems >= GemsToSpare;
        var answer = Answers.Choose(choices.Where(control => isTreatFine || !HasPrice(control)));
        if (answer is not null && HasPrice(answer))
            _treats++;
        return answer;
    }

    private static bool EndsGame(SeenControl control) =>
        control.Name == "RetryButton" && control.Part.GetAbove<NoticeController>() is { Data.DescString: HomeWays.QuestionToQuit };

    private static bool HasPrice(SeenControl control) => control.Part.FindDeep("Price") is { ActiveInTree: true };

    /// <summary>Whoever taps for minutes and gets nowhere is stuck, which no player should ever be.</summary>
    private void Watch()
    {
        var news = diary.Summary;
        _looksWithoutNews++;
        if (news != _news)
        {
            _tries.Clear();
            _looksWithoutNews = 0;
        }

        _news = news;
        if (_looksWithoutNews <= Despair)
            return;
        context.TakePicture(Path.Combine(context.Stage.Services.Get(static () => new AssetPlaces()).DataFolder, "stuck.png"));
        throw new DriveException($"the player does not know what to do before {context.Stage.Drawing.Hit(context.Stage.Screen.Size / 2)?.Object}:\n{string.Join('\n', _sight.Look())}");
    }

    private int TriesOf(SeenControl control) => _tries.GetValueOrDefault((control.Window, control.Name));

    /// <summary>A red dot promises something.</summary>
    private SeenControl? FindReminder(List<SeenControl> seen) =>
        seen.Find(control => control.Part.Find("Reminder") is { ActiveInTree: true } && _reminders.Add(control.Name));

    /// <summary>Whoever has coins to spare buys cards.</summary>
    private SeenControl? FindWayToPacks(List<SeenControl> seen) => WantsPack ? seen.Find(static control => control.Name == "AlbumButton") : null;

    private SeenControl? FindPack(List<SeenControl> seen)
    {
        var pack = seen.Find(static control => control.Name == "__FreeButton")
            ?? (WantsPack ? seen.Find(static control => control is { Name: "__CostButton", Part.Parent.Name: "GalleryCardPackageCell(Clone)" }) : null);
        if (pack is not null)
            _packs++;
        return pack;
    }

    /// <summary>Whoever has lost a level takes along what they have.</summary>
    private SeenControl? FindBoost(List<SeenControl> seen) => diary.IsLevelHard
        ? seen.Find(static control => control.Part.Parent?.Name == "PropsGroup" && control.Part.Find("Number/Text") is { ActiveInTree: true } number && number.Get<Label>()!.Text != "+")
        : null;

    /// <summary>Gems buy the finer styles of furniture.</summary>
    private static SeenControl? FindFineStyle(List<SeenControl> seen) => Gems >= GemsToSpare
        ? seen.Find(static control => control.Name == "DiamondConfirmSelectButton" && IsAffordable(control.Part))
            ?? seen.Find(static control => control.Part.Find("Card/ExtraCharge/Price/Diamond") is { ActiveInTree: true } price && IsAffordable(price))
        : null;

    private static bool IsAffordable(SceneObject price) => IsAffordable(price.Find("AmountText"), Gems);

    private static bool IsAffordable(SceneObject? price, int money) =>
        int.TryParse(price?.Get<Label>()?.Text, NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var amount) && amount <= money;

    private SeenControl? FindNextPack(List<SeenControl> seen)
    {
        var next = WantsPack ? seen.Find(static control => control.Name == "__OneMoreButton") : null;
        if (next is not null)
            _packs++;
        return next;
    }

    /// <summary>
    /// Once in a sitting, the player improves the machine if they can. Its button may lie in the tray, and only takes what
    /// is baked while there is something.
    /// </summary>
    private SeenControl? FindWayToMachine(List<SeenControl> seen)
    {
        if (!CanImproveMachine)
            return null;
        var way = seen.Find(static control => control.Name == HourlyBonusButton.Name)
            ?? seen.Find(static control => control is { Name: "Disc", Part.Parent: { Name: "More", Parent.Name: "LeftUI" } });
        return way is not null && _reminders.Add($"{CupcakeMachine} {way.Name} {Machine.CanCollect}") ? way : null;
    }

    /// <summary>Takes what is baked. Nobody pays for not waiting, but a better machine bakes for good.</summary>
    private static SeenControl? FindMachineStep(List<SeenControl> seen) =>
        (Machine.CanCollect ? seen.Find(static control => control.Name == "__GetItNowButton") : null)
            ?? (CanImproveMachine ? seen.Find(static control => control.Name == "__UpgradeButton") : null)
            ?? seen.Find(static control => control.Name == "__CloseButton");

    private static SeenControl? FindWayOn(List<SeenControl> seen) =>
        (HasMoreInStreet ? seen.Find(static control => control.Name == LobbyButtons.Street) : null)
        ?? (IsDoneInStreet ? seen.Find(static control => control.Name == "FS_BtnExit") : null)
        ?? seen.Find(static control => control.Name == "PlayButton");

    private SeenControl? FindWayOut(List<SeenControl> seen) => HasMoreInStreet || (WantsPack && !Street.IsInFSHome && !LevelRoad.HasNext) ? seen.Find(static control => control.Name == "close") : null;

    private static bool IsUnfinished(int restaurant) =>
        Manager<MapConfigManager>.Instance.MapConfigDict.GetValueOrDefault(restaurant) is { } map
        && map.CopyConfigs.Any(static level => !CommonUtils.IsPassedLevel(level.LevelId));

    private SeenControl? FindHomeWish(IReadOnlyList<SeenControl> seen)
    {
        if (Room is not { } room)
            return null;
        if (!room.IsCleaned)
            return room.CheckClean() == LevelError.Success ? seen.FirstOrDefault(static control => control.Name == "CleanButton") : null;
        var pins = room.CurrentOpenNode.Keys.Where(id => room.CheckWatchNode(id) == LevelError.Success).Select(static id => $"FurniturePointButton(Clone)_{id}").ToList();
        return seen.FirstOrDefault(control => pins.Contains(control.Name) || pins.Contains(control.Part.Parent?.Name ?? ""));
    }

    /// <summary>A chest for which there are enough keys.</summary>
    private static SeenControl? FindBox(List<SeenControl> seen) =>
        seen.Find(static control => control.Part.GetAbove<LevelCellController>() is { CanKeyBoxOpen: true });

    /// <summary>What in the kitchen can be had now: first its tab, then its cell, then the step itself.</summary>
    private SeenControl? FindKitchenWish(List<SeenControl> seen)
    {
        if (LevelPropertyController.Opened is not { } window)
            return null;
        var shop = new UpgradeShopModel(Manager<MapConfigManager>.Instance.MapConfigDict[window.MapId].UpgradeConfigs, window.MapId);
        var wish = diary.Losses < hand.LossesPerUpgrade ? null
            : FindImprovable(shop).FirstOrDefault(static item => item.HasEnoughExp || item.CastCoin <= Manager<CoinModel>.Instance.CoinNumber) ?? FindHelp(shop);
        if (wish is null)
            return seen.Exists(static control => control.Name == "PlayButton") ? null : seen.Find(static control => control.Name == "LevelToggle");
        var cells = seen.Where(static control => control.Part.Parent?.Get<FoodCookerCellController>() is not null).ToList();
        var cell = cells.Find(control => control.Part.Parent!.Get<FoodCookerCellController>()!.Model.ID == wish.ID);
        if (cell is null)
            return seen.Find(control => control.Name == (wish.StaticData.IsFood ? "FoodToggle" : "CookerToggle"));
        return cell.Part.Parent!.Get<FoodCookerCellController>()!.IsSelected
            ? seen.Find(static control => control.Name is "UpgradeButton" or "DiamondButton")
            : cell;
    }

    private static IEnumerable<UpgradeShopItemModel> FindImprovable(UpgradeShopModel shop) =>
        shop.ShopItemList.Where(static item => item is { ItemState: not UpgradeShopItemState.Locked, IsMaxLevel: false });

    /// <summary>Whoever keeps losing a level pays gems for what the game advises there, or else for what costs least.</summary>
    private UpgradeShopItemModel? FindHelp(UpgradeShopModel shop) =>
        diary.IsLevelHard
        && (shop.FindAdvice(diary.Level)?.Item ?? FindImprovable(shop).MinBy(static item => item.GetUpgradeDiamondCount())) is { } help
        && help.GetUpgradeDiamondCount() <= Gems ? help : null;

    private static SeenControl? FindPayment(List<SeenControl> seen) =>
        seen.Find(static control => control.Part.Parent?.Name == "CoinUpgradeItem" && IsAffordable(control.Part.Find("PriceText"), Manager<CoinModel>.Instance.CoinNumber))
        ?? seen.Find(static control => control.Part.Parent?.Name == "InstantlyUpgradeItem");

    /// <summary>Whoever keeps losing a level goes for the stars of another one, which they have tried least.</summary>
    private SeenControl? FindOtherLevel(List<SeenControl> seen)
    {
        if (!diary.IsLevelHard)
            return null;
        var easiest = seen
            .Select(static control => (Control: control, Cell: control.Part.GetAbove<LevelCellController>()))
            .Where(static level => level.Cell is { LevelModel.LevelState: LevelState.Normal or LevelState.Star1 or LevelState.Star2 })
            .MinBy(level => diary.CountTries(level.Cell!.LevelModel.StaticData.LevelId));
        return easiest.Cell is { IsSelected: false } ? easiest.Control : null;
    }

    private SceneObject? FindGuide() => Guides.Select(context.Objects.FindShown).FirstOrDefault(static part => part is not null);

    private SceneObject? FindBubble() => context.Objects.FindShown(Bubble) is { } bubble && _sight.IsInFront(bubble) ? bubble : null;

    private IEnumerator<Wait?> Follow(SceneObject guide)
    {
        var stage = context.Stage;
        var from = guide switch
        {
            { Name: "Arrow" } => stage.UiCamera.ToScreen(guide.Transform.Position),
            _ when guide.Get<HoleMask>() is { HoleRadius: > 0 } mask => stage.UiCamera.ToScreen(guide.Transform.ToWorld(mask.HoleCentre)),
            _ => _sight.PlaceOf(guide),
        };
        var to = context.Objects.FindShown("BuildInteractableGoup/TargetFrame") is { } frame ? _sight.PlaceOf(frame) : from;
        stage.Log.Info($"career: follows {guide.Parent?.Name}/{guide.Name} at {from}");
        return Hand.Follow(context, from, to);
    }
}
