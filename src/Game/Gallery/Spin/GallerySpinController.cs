/*
 * Plays out a turn whose result is already settled in the model that Open receives. OnOpenWindow
 * fills the plates, and the button or the back key calls Spin, which starts the tween in Turn. Its
 * end runs Stop, which plays the "lift" animation, and OnAnimationFinished then closes the window
 * and opens the reward window with the same model. Update runs alongside, keeping the prizes
 * upright and letting a tap shorten the turn.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Gallery.Bar;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Gallery.Spin;

/// <summary>The card table turns until the plate that was drawn stands under the lid.</summary>
public sealed class GallerySpinController : UIWindowController, IUpdate
{
    private const string Path = "GallerySpin/GallerySpin";
    private const string Table = "GallerySpin/MiddelGroup/SpinGroup";
    private const string Plates = Table + "/RoundnessGroup/RoundnessGroup";
    private const string SpinButton = "GallerySpin/__SpinButton";
    private const int PlateCount = 10;
    private const int DegreesOfPlate = 360 / PlateCount;
    private const int Rounds = 5;
    private const float SpinSeconds = 3.4f;
    private const float HurriedSeconds = 0.5f;

    private GallerySpinModel? _model;
    /// <summary>
    /// Null until the first spin, which is how OnBack tells whether a turn was already taken.
    /// </summary>
    private Tween? _turn;
    private int _sound;

    public static void Open(GallerySpinModel result) => 
        Manager<UIManager>.Instance.OpenCookingWindow<GallerySpinController>(Path, UIWindowType.PopupTip, window => window._model = result);

    /// <summary>Whoever has paid for a turn takes it.</summary>
    public override bool OnBack()
    {
        // Back never closes the window: the first press spins if the button hasn't, and later ones
        // do nothing.
        if (_turn is null)
            Spin();
        return true;
    }

    /// <summary>Prizes stay upright while the table turns. A tap brings it to its end.</summary>
    public void Update()
    {
        // The plates turn with the table, so each prize is given the opposite angle: at -90 for
        // the table it gets 90.
        var turned = GetItem(Table)!.Transform.Rotation;
        for (var plate = 1; plate <= PlateCount; plate++)
            GetItem($"{Plates}{plate}/TargetPrizeGroup")!.Transform.Rotation = -turned;
        // Only a running turn can be hurried; once it is done, taps no longer restart it.
        if (_turn is { IsDone: false } && Stage.Pointer.WasPressed)
            Turn(HurriedSeconds);
    }

    protected override void PrivateAwake() => BindEvent(SpinButton, _ => Spin());

    protected override void OnOpenWindow()
    {
        if (_model is not { } model)
            return;
        GalleryTopUIController.SetCurrentShowType(GalleryTopUIController.None);
        var table = model.RotaryTableConfig;
        // The smaller count keeps both sides in range: extra rewards have no plate, and plates
        // without a reward stay as the window came.
        for (var i = 0; i < Math.Min(PlateCount, table.RotaryTableRewardId.Count); i++)
        {
            var prize = GetItem($"{Plates}{i + 1}/TargetPrizeGroup")!;
            prize.Find("TargetPrize")!.Get<Image>()!.Sprite = Stage.Assets.Sprite("UICommon/" + table.RotaryTablePicture[i], Name);
            prize.Find("NumberText")!.Get<Label>()!.Text = GallerySpinPrize.Describe(table, i);
        }
    }

    protected override void OnCloseWindow(bool destroy) => GalleryTopUIController.RemoveLastShowType();

    private void Spin()
    {
        GetItem(SpinButton)!.SetActive(false);
        // The id is kept so that Stop can end this very sound when the table comes to rest.
        _sound = Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_Spin_Go);
        Turn(SpinSeconds);
    }

    private void Turn(float seconds)
    {
        // A hurried turn replaces the running one, and two tweens must not move the same table at
        // once.
        _turn?.Stop();
        // The target is a fixed angle, so a hurried turn ends on the same plate. Index 3 gives 3 *
        // 36 - 1800 = -1692, which looks like 108 degrees after the full rounds; index 0 ends
        // where an unturned table stands.
        _turn = GetItem(Table)!.Transform.TurnTo((_model!.Index * DegreesOfPlate) - (Rounds * 360), seconds, Ease.OutCubic).Then(Stop);
    }

    private void Stop()
    {
        Manager<AudioManager>.Instance.StopSoundById(_sound);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_spin_end);
        Object.Get<Animator>()!.Play("lift");
    }

    /// <summary>
    /// Meant to be called by a mark in the animation clip; no code in this class calls it. Without
    /// that mark the window would stay open and the reward would not be shown.
    /// </summary>
    [ClipMark]
    public void OnAnimationFinished()
    {
        CloseWindowWithinUIMgr(destroy: true);
        GallerySpinRewardController.Open(_model!);
    }
}
