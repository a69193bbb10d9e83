/*
 * Lets the player settle which of two saves goes on, the one here or the server's. Open makes the
 * window and Fill turns the server's profile into two summaries for the first panel. Either button
 * there goes through AskAgain to the second panel, whose confirming button hands Resolve to Leave.
 * Both panels belong to one window, and ShowQuestion switches between them. Resolve reads what
 * Fill and AskAgain have stored, so it may only run after both.
 */
using Quillo.Engine.Text;
using Quillo.Game.Level.Host;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.States;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Protocol;

namespace Quillo.Game.Start.SaveChoice;

/// <summary>
/// Somebody has played on elsewhere: the player chooses which save goes on, and is asked once more before the other one goes.
/// A level stands still meanwhile.
/// </summary>
public sealed class ChooseProgressController : UIWindowController
{
    private const string Path = "Common/ChooseProgress";
    private const string Choose = "Choose/Panel/";
    private const string Sure = "Sure/Panel/";

    /// <summary>
    /// These four stay null until Fill has run, and _chosen until AskAgain has; the null! only
    /// quiets the compiler.
    /// </summary>
    private Profile _server = null!;
    private SaveSummary _newer = null!;
    private SaveSummary _older = null!;
    private SaveSummary _chosen = null!;

    public static bool IsOpenWindow => Manager<UIManager>.Instance.GetOpenedWindowByPath<ChooseProgressController>(Path) is { IsOpen: true };

    /// <summary>
    /// When the window does not open as this type, the call ends without a word and no choice is
    /// made.
    /// </summary>
    public static void Open(Profile server) =>
        (Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.PopupTip) as ChooseProgressController)?.Fill(server);

    /// <summary>One of the two has to be chosen.</summary>
    public override bool OnBack()
    {
        // From the second panel this leads back to the first; on the first it merely shows the
        // same question again. Neither way closes the window or settles anything.
        ShowQuestion(isSure: false);
        return true;
    }

    protected override void PrivateAwake()
    {
        // The lambdas read the fields when the button is pressed, not when it is bound, so binding
        // before Fill has set them does no harm.
        BindEvent(Choose + "NewButton", _ => AskAgain(_newer));
        BindEvent(Choose + "OldButton", _ => AskAgain(_older));
        BindEvent(Sure + "AgainButton", _ => ShowQuestion(isSure: false));
        BindEvent(Sure + "SureButton", _ => Leave(GetItem("Sure/Panel"), Resolve));
    }

    protected override void OnOpenWindow()
    {
        if (Main.Game.IsInTinyGame())
            Main.Game.GetTinyGame().Hold(this);
    }

    protected override void OnCloseWindow(bool destroy) => Main.Game.GetTinyGame().Release(this);

    private void Fill(Profile server)
    {
        _server = server;
        var saves = SaveSummary.OfBoth(server.Json);
        (_newer, _older) = (saves[0], saves[1]);
        // The summaries still come in an order when a clock is wrong, but the mark would then
        // claim too much, so it is hidden if the first save's time is not known.
        GetItem(Choose + "Newer")!.SetActive(_newer.IsTimeKnown);
        Show(Choose + "New", _newer);
        Show(Choose + "Old", _older);
        ShowQuestion(isSure: false);
    }

    private void Show(string path, SaveSummary save)
    {
        ShowHome(path, save);
        GetItem<Label>(path + "/Time")!.Text = save.Time;
        GetItem<Label>(path + "/Counters/Stars")!.Text = Number(save.Stars);
        GetItem<Label>(path + "/Counters/Coins")!.Text = Number(save.Coins);
        GetItem<Label>(path + "/Counters/Gems")!.Text = Number(save.Gems);
    }

    private void ShowHome(string path, SaveSummary save)
    {
        GetItem(path + "/Home/Tidy")!.SetActive(save.IsTidy);
        GetItem(path + "/Home/Dirty")!.SetActive(!save.IsTidy);
        GetItem<Label>(path + "/Place")!.Text = save.Place;
        GetItem<Label>(path + "/Level/Text")!.Text = save.Level;
    }

    private void AskAgain(SaveSummary chosen)
    {
        _chosen = chosen;
        ShowHome(Sure + "Stays", chosen);
        // Records compare by value, yet the two can't be mistaken for each other even with equal
        // counters, because IsHere is true in one and false in the other.
        ShowHome(Sure + "Goes", chosen == _newer ? _older : _newer);
        GetItem<Label>(Sure + "Stays/Fate")!.Text = "&key.UI_saves_stays";
        GetItem<Label>(Sure + "Goes/Fate")!.Text = "&key.UI_saves_goes";
        ShowQuestion(isSure: true);
    }

    private void ShowQuestion(bool isSure)
    {
        GetItem("Choose")!.SetActive(!isSure);
        GetItem("Sure")!.SetActive(isSure);
        CommonUtils.TweenOpen(GetItem(isSure ? "Sure/Panel" : "Choose/Panel")!.Transform);
    }

    /// <summary>
    /// Choosing the save of this computer has IsHere true and so passes useServer false; choosing
    /// the other passes true.
    /// </summary>
    private void Resolve() => Manager<ProfileExchange>.Instance.ResolveProfileConfict(_server, useServer: !_chosen.IsHere);

    private static string Number(int value) => Utils.FormatNumber(value);
}
