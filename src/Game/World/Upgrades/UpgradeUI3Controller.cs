using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World.Upgrades;

/// <summary>Shows off a thing of the kitchen that has just got better.</summary>
public sealed class UpgradeUI3Controller : UIWindowController
{
    private const string Panel = "Upgrade3/";

    private const string Path = "Common/UpgradeUI3";

    private static readonly Vector2 Room = new(250, 210);

    private const float FlightSeconds = 0.45f;
    private const float FlightHeight = 1.2f;
    private const float FlightScale = 1.6f;
    private const float ScaleInList = 0.4f;
    private const float SecondsUntilFlash = 0.3f;

    private UpgradeShopItemModel _item = null!;
    private UpgradeDetailModel _detail = null!;

    public static bool IsShown => Manager<UIManager>.Instance.GetOpenedWindowByPath<UpgradeUI3Controller>(Path) is { IsOpen: true };

    /// <param name="before">What the thing did until now.</param>
    internal static void Open(UpgradeDetailModel before) =>
        Manager<UIManager>.Instance.OpenCookingWindow<UpgradeUI3Controller>(Path, UIWindowType.PopupTip, window => window._detail = before);

    public override bool OnBack()
    {
        Finish();
        return true;
    }

    protected override void PrivateAwake() => BindEvent(Panel + "OKButton", _ => Finish());

    protected override void OnOpenWindow()
    {
        var item = _item = _detail.TheItemModel;
        Write("Title/Band/Title_text", Texts.Get(item.StaticData.Name));
        Write("Stage/Level", Texts.Get("&key.UI_kitchen_step", item.Level + 1));
        for (var star = 1; star <= UpgradeConfig.MaxLevel + 1; star++)
            GetItem($"{Panel}Stars/Star{star}/Star")!.SetActive(star <= item.Level + 1);
        KitchenPictures.Show(GetItem<Image>(Panel + "Stage/Old/Thing")!, item.Mapid, item.Configs[Math.Max(0, item.Level - 1)], Room);
        KitchenPictures.Show(GetItem<Image>(Panel + "Stage/New/Thing")!, item.Mapid, item.StaticData, Room);
        KitchenValues.Show(GetItem(Panel + "MidImage2/UI")!, _detail, rises: true);
    }

    /// <summary>The step has been paid for with a sound of its own. This one comes with the flash in which the old thing goes.</summary>
    protected override void OpenWindowAudio() =>
        Object.After(SecondsUntilFlash, static () => Manager<AudioManager>.Instance.PlaySound(SfxNameConst.upgrade));

    /// <summary>What is said about it comes when there is nothing else to look at.</summary>
    private void Finish()
    {
        if (!IsLeaving && ILevelWindow.Opened?.FindKitchenCell(_item.ID) is { } cell)
            FlyTo(cell);
        Leave(GetItem("Upgrade3"), closed: _item.TellStory);
    }

    /// <summary>The thing goes back to its place in the list.</summary>
    private void FlyTo(SceneObject cell)
    {
        var thing = GetItem<Image>(Panel + "Stage/New/Thing")!;
        var flying = EffectManager.MakeIcon(thing.Sprite, FlightScale);
        flying.Transform.Position = thing.Transform.Middle;
        thing.Object.SetActive(false);
        flying.Transform.ScaleTo(ScaleInList, FlightSeconds);
        flying.Transform.MoveInArcTo(cell.Transform.Position, FlightHeight, FlightSeconds).Then(() =>
        {
            flying.Destroy();
            if (cell.IsAlive())
                cell.Get<Animator>()!.Play("Upgrade");
        });
    }

    private void Write(string path, string text) => GetItem<Label>(Panel + path)!.Text = text;
}
