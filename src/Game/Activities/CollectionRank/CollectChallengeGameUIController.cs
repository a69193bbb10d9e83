using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.App.Audio;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Pool;
using Quillo.Game.UI.Effects;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>Counts the smiles of a level. They fly here from the orders of happy guests.</summary>
public sealed class CollectChallengeGameUIController : Behaviour
{
    private const float FlySeconds = 0.7f;
    private const float SmileScale = 0.6f;

    /// <param name="customer">Who smiles.</param>
    /// <param name="count">All smiles of the level until now.</param>
    public void FlySmile(Customer customer, int count)
    {
        if (customer.OrderController.SmileTS is not { } source)
            return;
        source.SetActive(false);
        var (from, to) = (source.Transform.Position, Object.Find("Icon")!.Transform.Position);
        var bend = new Vector2(float.Lerp(-0.4f, 0.2f, Stage.Random.NextSingle()), float.Lerp(0.4f, 0.9f, Stage.Random.NextSingle()));
        var smile = EffectManager.MakeIcon(Stage.Assets.Sprite(CollectionRankActivityModel.Smile, Name), SmileScale);
        smile.GetOrAdd<FlyTransformEffect>().InitData(from, from + ((to - from) * bend), to, FlySeconds, 0, () =>
        {
            smile.Destroy();
            if (!Object.IsDying)
                Land(count);
        });
    }

    protected override void OnCreated() => Object.Find("NumberText")!.Get<Label>()!.Text = "0";

    private void Land(int count)
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.get_like);
        Object.Find("NumberText")!.Get<Label>()!.Text = $"{count}";
        Object.Get<Animator>()?.Play("land");
    }
}
