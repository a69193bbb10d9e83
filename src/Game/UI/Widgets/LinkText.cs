/*
 * Makes its label touchable on creation, then looks up the address under the pointer at each
 * click.
 */
using Quillo.Engine.Input;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.UI.Common;

namespace Quillo.Game.UI.Widgets;

/// <summary>Opens the links of its label in the browser.</summary>
public sealed class LinkText : Behaviour, IPointerClickHandler
{
    public void OnPointerClick()
    {
        var label = Object.Get<Label>()!;
        // The pointer's place goes through world into local coordinates; null, with no link there,
        // opens nothing.
        if (label.LinkAt(Transform.ToLocal(Stage.UiCamera.ToWorld(Stage.Pointer.Place))) is { } address)
            Global.OpenWebPage(address);
    }

    protected override void OnCreated()
    {
        if (Object.Get<Label>() is { } label)
            label.Touch = true;
    }
}
