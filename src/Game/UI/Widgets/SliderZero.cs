using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.UI.Widgets;

/// <summary>Sets a loading bar and its text back to the start when they are hidden, for the next time.</summary>
public sealed class SliderZero : Behaviour
{
    [Authored]
    public ProgressBar? Slider { get; set; }

    [Authored]
    public Label? Text { get; set; }

    protected override void OnDisabled()
    {
        Slider?.JumpTo(0);
        if (Text is not null)
            Text.Text = Texts.Get("&key.UI_loading_progress_text", "0.0");
    }
}
