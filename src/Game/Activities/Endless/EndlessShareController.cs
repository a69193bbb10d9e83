/*
 * Shows the medal and the place a player has reached, and offers to share them as a picture. Open
 * hands the rank over through the window's setup, and both the display and the shared card read it
 * from the field.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sharing;

namespace Quillo.Game.Activities.Endless;

/// <summary>One of the best three may tell others.</summary>
public sealed class EndlessShareController : EventWindow
{
    private int _rank;

    protected override ActivityEntityBaseModel Event => Evening;

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    public static EndlessShareController? Open(int rank) => Evening.OpenWindow<EndlessShareController>(window => window._rank = rank);

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        // The rank is read at the tap, not when the button is bound.
        BindEvent(Root + "Button", _ => Evening.Share($"result_{_rank}", card => card.SetRankData(_rank)));
    }

    protected override void OnOpenWindow()
    {
        GetItem<Image>(Root + "Medal/Disc")!.Sprite = EndlessActivityModel.MedalOf(_rank);
        GetItem<Label>(Root + "Board/Text")!.Text =
            Texts.Get("&key.UI_endless_finish_ranking", _rank);
        // Where sharing isn't possible, only the button goes; the medal and the text stay.
        GetItem(Root + "Button")!.SetActive(Manager<ShareModel>.Instance.CanShare);
    }
}
