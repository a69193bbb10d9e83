/*
 * Checks when BlankButtons.Tell logs a button by its path: its label is empty and no icon lies
 * under it. The log is cleared before the call, so it holds only what Tell has said.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.UI.Windows;

public sealed class BlankButtonsTests : GameTest
{
    [Theory]
    [InlineData("Go", false, false)]
    [InlineData("", true, false)]
    [InlineData("", false, true)]
    public void A_button_that_says_nothing_is_told(string text, bool hasIcon, bool isTold)
    {
        var window = new SceneObject("Window");
        var button = new SceneObject("Buy", window);
        // The button's own picture doesn't count as an icon, or the third case would stay silent.
        button.Add<Image>();
        button.Add<Button>();
        new SceneObject("Text", button).Add<Label>().Text = text;
        if (hasIcon)
            new SceneObject("Icon", button).Add<Image>();
        Log.Clear();
        BlankButtons.Tell(window);
        Assert.Equal(isTold ? ["The button 'Window/Buy' has nothing written on it."] : [], Log.Select(static entry => entry.Text));
        Log.Clear();
    }
}
