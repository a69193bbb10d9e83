using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Home;
using Quillo.Game.States;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.Energy;
using Quillo.Game.World.FoodStreet;

namespace Quillo.Game.Lobby.Window;

/// <summary>What the home's window has of the Food Street: the ways there and back, and the sign that tells how long it is open.</summary>
internal sealed class HomeStreet : UISceneObjectWrapper
{
    private const string Sign = "FS_DecorateTime";

    private float _sinceTime = 1;

    public HomeStreet(SceneObject window)
        : base(window) => BindButton(Sign, OnClickFSTime);

    private static FSModel Street => Manager<FSModel>.Instance;

    private static LevelManager Rooms => GlobalSystem<LevelManager>.Instance;

    /// <summary>What the way there shows of the chapter to which it leads; null for the street's gate.</summary>
    public static string? FindPicture() => Rooms.GetFsInfoData(Street.GetWayInChapter()) is { EnterIcon_Name: { Length: > 0 } icon } ? icon : null;

    /// <summary>Says once in a run that the lanterns are out, before the player cooks on.</summary>
    /// <param name="goOn">Leads to the level that the player wants to play.</param>
    public static bool TellOfEnd(Action goOn)
    {
        if (!Street.IsInFSHome || Street.IsPopedUpEndNotice || Street.IsFSOpenNow)
            return false;
        Street.IsPopedUpEndNotice = true;
        FS_EndedController.Open(goOn);
        return true;
    }

    /// <summary>When the street is closed, its money can also be bought.</summary>
    /// <param name="cost">What the player wants to pay.</param>
    /// <param name="purpose">What for, for analytics.</param>
    /// <param name="bought">Runs when they can.</param>
    public static bool SellMissing(ItemData cost, string purpose, Action bought)
    {
        if (!Street.IsInFSHome || Street.IsFSOpenNow || cost.Id is < (int)ResourceId.FsStar or > (int)ResourceId.FsBento)
            return false;
        var missing = cost.Count - GlobalSystem<UserData>.Instance.GetRes(cost.Id);
        (Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.FS_UIMsgBoxLackCoins) as FS_UIMsgBoxLackCoinsController)
            ?.Init(cost.Id, missing, bought, new ItemChangeReasonArgs(ItemChangeReason.PuchaseFsDeductSteakcoin, purpose));
        return true;
    }

    /// <summary>A room of the street is furnished: the restaurant whose yard follows is announced.</summary>
    public static void AnnounceNext(int roomId)
    {
        if (Street.FindNextToFurnish(Rooms.GetChapterIdByRoomId(roomId)) is not { } next)
            return;
        var name = Manager<WorldConfigManager>.Instance.GetWorldMapConfig(next.Cooking_Id)?.MapName ?? "";
        var farewell = FSCurrencyUtils.CurrencyNumber > 0 ? "\n" + Texts.Get(Street.GetEndText()) : "";
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
        {
            DescString = Texts.Get("&key.UI_Food_Street_New_Room_Tips_Text") + Texts.Get(name) + farewell,
            OKCallback = static () =>
            {
                QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ENTER_HOUSE_MAP);
                Street.JumpToNewFS = true;
                Main.Game.ChangeState(StateChapterMap.Instance());
            },
        });
    }

    public void Show(bool show)
    {
        GetItem(Sign)!.SetActive(show && Street.IsInFSHome);
        GetItem("PlayButton/DoubleRewardLabel")!.SetActive(Street.IsCurrentFSOpenNow);
    }

    /// <summary>Once in every frame.</summary>
    public void Tick(float seconds)
    {
        _sinceTime += seconds;
        if (_sinceTime <= 1 || !Street.IsInFSHome)
            return;
        _sinceTime = 0;
        GetItem("PlayButton/DoubleRewardLabel")!.SetActive(Street.IsCurrentFSOpenNow);
        var text = Street.GetCurrentLastTimeString();
        GetItem<Label>(Sign + "/Text")!.Text = Street.IsCurrentFSOpenNow
            ? Texts.Get("&key.UI_street_sign", text)
            : text;
    }

    private static void OnClickFSTime()
    {
        if (Street.IsCurrentFSOpenNow)
            Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.FS_UIMsgBoxWithTexture);
        else
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = Street.GetEndText() });
    }
}
