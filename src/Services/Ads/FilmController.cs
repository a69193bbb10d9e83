using System.Globalization;
using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game;
using Quillo.Game.Ads;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;

namespace Quillo.Services.Ads;

/// <summary>
/// A clip that fills the screen. The ring counts its seconds down and is the way out: early it asks first, for it costs
/// the reward, and after the end it only closes.
/// </summary>
public sealed class FilmController : UIWindow, IUpdate, IApplicationListener
{
    public const string Path = "Common/Film";

    private const float Seconds = 15;

    /// <summary>How long the last picture stays for whoever wants to see it.</summary>
    private const float SecondsOfGrace = 2.5f;

    private FilmScreen _screen = null!;
    private ProgressBar _ring = null!;
    private Label _count = null!;
    private float _time;
    private bool _isAsking;
    private bool _isHidden;

    /// <summary>The clip, and who hears how it ends.</summary>
    internal Showing Showing { get; set; } = new("", HasReward: true, IsMuted: true, static () => { }, static () => { });

    private bool IsOver => _time >= Seconds;

    public void Update()
    {
        if (_isAsking || IsLeaving)
            return;
        var wasOver = IsOver;
        _time += Stage.Time.Delta;
        ShowTime();
        if (IsOver && !wasOver)
            Showing.OnEarned();
        if (_time >= Seconds + SecondsOfGrace)
            Close();
    }

    /// <summary>The game wakes up without music while a clip runs: the clip's own goes on from here.</summary>
    public void OnPause(bool paused)
    {
        if (!paused)
            _screen.IsPaused = _isAsking;
    }

    public override bool OnBack()
    {
        Leave();
        return true;
    }

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = IsPlayDefaultCloseAudio = false;
        _screen = FindObj("Picture")!.Get<FilmScreen>()!;
        _ring = FindObj("Close/Ring")!.Get<ProgressBar>()!;
        _count = FindObj("Close/Ring/Count")!.Get<Label>()!;
        BindEvent("Close", _ => Leave());
    }

    protected override void OnOpenWindow()
    {
        if (Showing.Film.Length == 0)
            Showing = Showing with { Film = Manager<Programme>.Instance.Next()! };
        var room = Transform.Size / _screen.Transform.Size;
        _screen.Transform.Scale = new Vector2(Math.Min(room.X, room.Y));
        _screen.Play(Showing.Film, Showing.IsMuted);
        ShowTime();
    }

    /// <summary>Whatever has closed the window, and whenever: who waits for it hears of it, once.</summary>
    protected override void OnDestroyed()
    {
        if (_isHidden)
            return;
        _isHidden = true;
        Showing.OnHidden();
    }

    private void ShowTime()
    {
        _ring.Value = Math.Min(1, _time / Seconds);
        var left = (int)MathF.Ceiling(Seconds - _time);
        FindObj("Close/Tick")!.SetActive(IsOver);
        FindObj("Close/Ring/Count")!.SetActive(!IsOver);
        if (!IsOver)
            _count.Text = left.ToString(CultureInfo.InvariantCulture);
    }

    private void Leave()
    {
        if (IsOver || !Showing.HasReward)
        {
            Close();
            return;
        }

        if (_isAsking)
            return;
        Hold(true);
        CommonUtils.OpenCommonConfirmWindow(
            new NoticeUIData
            {
                DescString = Texts.Get("&key.UI_video_leave"),
                OKButtonText = "&key.UI_video_go_on",
                HasCancelButton = true,
                CancelButtonText = "&key.UI_video_give_up",
                CancelCallback = Close,
            },
            () => Hold(false));
    }

    private void Hold(bool isHeld) => _isAsking = _screen.IsPaused = isHeld;

    private void Close() => CloseWindowWithinUIMgr(destroy: true);
}
