using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Sounds;
using Quillo.Game.UI;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>The dot of a level on the map. The next one can be tapped to play it.</summary>
public sealed class NoDieChallengeLevelController : Behaviour
{
    private static readonly (string Picture, Color Number, float Size)[] Looks =
    [
        ("dot-next", new Color(0x9A, 0x78, 0x6C), 22),
        ("dot-now", Palette.Plum, 36),
        ("dot-won", new Color(0x8A, 0x42, 0x1C), 24),
    ];

    /// <summary>Shows a level on a TrailDot.</summary>
    public static void Draw(SceneObject dot, int number, ActivityLevelState state)
    {
        var look = Looks[(int)state];
        dot.Find("Dot")!.Get<Image>()!.Sprite = dot.Stage.Assets.Sprite("NoDieChallengeAtlas/" + look.Picture, nameof(NoDieChallengeLevelController));
        dot.Find("Halo")!.SetActive(state == ActivityLevelState.Normal);
        var text = dot.Find("DotNumber")!.Get<Label>()!;
        text.Text = $"{number}";
        text.Color = look.Number;
        text.FontSize = look.Size;
    }

    public void Bind(NoDieChallengeLevelModel level)
    {
        Draw(Object.Find("Look")!, level.LevelId, level.State);

        // All others lead nowhere, and give way to no finger.
        Object.Get<Button>()!.Enabled = level.State == ActivityLevelState.Normal;
        Object.Get<Button>()!.Clicked += () =>
        {
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
            NoDieChallengeStartUIController.Open(level);
        };
    }
}
