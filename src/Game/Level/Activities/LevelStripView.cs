using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Utilities;

namespace Quillo.Game.Level.Activities;

/// <summary>The strip of an event, as it stands beside the window of a level that has ended.</summary>
internal sealed class LevelStripView : UISceneObjectWrapper
{
    public const float FillSeconds = 1.4f;
    public const float HopSeconds = 0.4f;

    private readonly SceneObject _strip;

    public LevelStripView(SceneObject strip, LevelStrip content)
        : base(strip.Find("Whole"))
    {
        _strip = strip;
        Write(content);
        Bar.JumpTo(ShareOf(content, content.Before));
    }

    private ProgressBar Bar => GetItem<ProgressBar>("Bar")!;

    /// <summary>Lets the bar grow by what the level has brought.</summary>
    public void Grow(LevelStrip content) => _strip.Stage.Tweens.Number(
        ShareOf(content, content.Before), ShareOf(content, content.Now), FillSeconds, Bar.JumpTo, Ease.OutQuad, _strip);

    /// <summary>The prize hops, for it has been reached.</summary>
    public void Hop() => _strip.Get<Animator>()!.Play("full");

    /// <summary>Shows at once how far the player is now; null when the event is over.</summary>
    public void Renew(LevelStrip? content)
    {
        _strip.SetActive(content is not null);
        if (content is null)
            return;
        Write(content);
        Bar.JumpTo(ShareOf(content, content.Now));
    }

    private static float ShareOf(LevelStrip content, int count) => Math.Clamp((float)count / content.Goal, 0, 1);

    private void Write(LevelStrip content)
    {
        GetItem<Image>("Icon")!.Sprite = _strip.Stage.Assets.Sprite(content.Picture, nameof(LevelStripView));
        GetItem<Image>("Place/Prize")!.Sprite = _strip.Stage.Assets.Sprite(content.Prize, nameof(LevelStripView));
        GetItem("Place/Prize")!.Transform.Scale = new Vector2(content.PrizeScale);
        GetItem<Label>("Title")!.Text = content.Title;
        GetItem<Label>("Bar/Text")!.Text = $"{Math.Min(content.Now, content.Goal)} / {content.Goal}";
        _strip.Get<Button>()!.SetListener(() =>
        {
            content.Tapped();
            content.Open();
        });
    }
}
