/*
 * Gives the label one of two colors by the state of the Toggle on the same object, once at
 * creation and then at each change it reports; without a toggle, the label keeps its color.
 */
using Microsoft.Xna.Framework;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;

namespace Quillo.Engine.UI.Looks;

/// <summary>Colors the text of a toggle after its state.</summary>
public sealed class ToggleText : Behaviour
{
    [Authored]
    public Label? Label { get; set; }

    [Authored]
    public Color OnColor { get; set; }

    [Authored]
    public Color OffColor { get; set; }

    protected override void OnCreated()
    {
        if (Object.Get<Toggle>() is not { } toggle)
            return;
        toggle.Changed += Show;
        Show(toggle.IsOn);
    }

    private void Show(bool isOn)
    {
        if (Label is not null)
            Label.Color = isOn ? OnColor : OffColor;
    }
}
