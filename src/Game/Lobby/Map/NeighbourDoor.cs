using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Lobby.Map;

/// <summary>A house or stall of a neighbour, who has a word for everybody who knocks.</summary>
public sealed class NeighbourDoor : Behaviour
{
    /// <summary>Where the bubble points to, as a part of the house.</summary>
    private static readonly Vector2 Window = new(0.5f, 0.62f);

    [Authored]
    public string Says { get; set; } = "";

    protected override void OnFirstFrame() => Object.Get<Button>()!.Clicked += Speak;

    private void Speak()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        var place = Transform.Corner + (Transform.Size * Window);
        (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipBox", UIWindowType.PopupTip) as TipBoxController)
            ?.ShowTipMsg(Texts.Get(Says), Object, place.X, place.Y);
    }
}
