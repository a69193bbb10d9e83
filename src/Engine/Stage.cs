using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Audio;
using Quillo.Engine.Content;
using Quillo.Engine.Diagnostics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Rendering;
using Quillo.Engine.Input;
using Quillo.Engine.Layout;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Templates;
using Quillo.Engine.Text;
using Quillo.Engine.Text.Fonts;
using Quillo.Engine.Text.Glyphs;
using Quillo.Engine.Timing;

namespace Quillo.Engine;

/// <summary>
/// One running game: its scene, clocks, input and services. A host steps it, with or without a window. All that
/// changes while a game runs hangs on its stage, so that several can run side by side on threads of their own.
/// </summary>
public sealed class Stage : IDisposable
{
    /// <summary>Goes along with all work in the background that a stage starts, on whatever thread.</summary>
    private static readonly AsyncLocal<Stage?> Running = new();

    private bool _isInFrame;

    public Stage(StageOptions options)
    {
        Enter();
        Screen = new ScreenInfo(options.ScreenSize);
        UiCamera = new Camera(Screen, order: 100);
        Random = new Random(options.Seed);
        Assets = new AssetLibrary(this, options.Assets);
        Templates = new TemplateLibrary(this);
        Fonts = new FontLibrary(this);
        Labels = new LabelRefresher(this);
        Posts = new MainThreadQueue(this);
        Routines = new RoutineRunner(this);
        Tweens = new Tweener(this);
        Clips = new ClipRunner(this);
        Drawing = new DrawList(this);
        Layout = new LayoutQueue(this);
        Scene = new Scene(this);
        Pointer = new PointerInput(this);
        Services = new ServiceRegistry(this);
        Audio = new AudioSystem(Assets, options.Audio?.Result ?? new SilentOutput(), Log);
    }

    /// <summary>The stage that the present call belongs to.</summary>
    public static Stage Current => Running.Value ?? throw new InvalidOperationException("No stage is running.");

    /// <summary>Whether the present call belongs to a stage.</summary>
    public static bool IsRunning => Running.Value is not null;

    public GameClock Time { get; } = new();

    public FramePace Pace { get; } = new();

    public EngineLog Log { get; } = new();

    public Keyboard Keys { get; } = new();

    public Random Random { get; }

    public ScreenInfo Screen { get; }

    public Camera UiCamera { get; }

    public AssetLibrary Assets { get; }

    public TemplateLibrary Templates { get; }

    public FontLibrary Fonts { get; }

    /// <summary>Where labels look up the texts that they name by a key.</summary>
    public ITextSource? Texts { get; set; }

    public MainThreadQueue Posts { get; }

    public RoutineRunner Routines { get; }

    public Tweener Tweens { get; }

    internal ClipRunner Clips { get; }

    public DrawList Drawing { get; }

    public LayoutQueue Layout { get; }

    public Scene Scene { get; }

    public PointerInput Pointer { get; }

    public ServiceRegistry Services { get; }

    public AudioSystem Audio { get; }

    internal GlyphCache Glyphs { get; } = new();

    internal LabelRefresher Labels { get; }

    /// <summary>The program is ending: nobody should make new objects now.</summary>
    public bool IsShuttingDown { get; private set; }

    /// <summary>Minimised: frames, game time and music stand still.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>The player is at this window. Without a window somebody always is.</summary>
    public bool HasFocus { get; private set; } = true;

    /// <summary>Asked for by the game; the host ends after this frame.</summary>
    public bool QuitRequested { get; private set; }

    /// <summary>One update, always of the same length. Drawing may follow, and then <see cref="EndFrame"/>.</summary>
    public void Update(float seconds = GameClock.FrameSeconds)
    {
        Enter();
        EndFrame();
        _isInFrame = true;
        Routines.BeginPass();
        Time.Advance(seconds);
        Audio.Update(Time.RealDelta);
        Posts.Run();
        Keys.BeginFrame();
        Pointer.Update();
        Scene.RunFirstFrames();
        Scene.RunUpdates();
        Routines.Advance(endOfFrame: false);
        Tweens.Advance();
        Clips.Advance();
        Scene.DestroyTheDying();
        Scene.RunFirstFrames();
        Layout.Run();
        Labels.Run();
    }

    /// <summary>Runs what waits until the frame was drawn. A frame that nobody has ended ends when the next one begins.</summary>
    public void EndFrame()
    {
        if (!_isInFrame)
            return;
        _isInFrame = false;
        Routines.BeginPass();
        Routines.Advance(endOfFrame: true);
        Scene.DestroyTheDying();
        Drawing.ForgetDestroyed();
    }

    /// <summary>Gives new objects their first frame and their place now, for those who have to see them before the frame ends.</summary>
    public void Settle()
    {
        Scene.RunFirstFrames();
        Layout.Run();
    }

    public void Pause(bool paused)
    {
        if (IsPaused == paused)
            return;
        IsPaused = paused;
        Scene.Tell(listener => listener.OnPause(paused));
    }

    public void Focus(bool focused)
    {
        if (HasFocus == focused)
            return;
        HasFocus = focused;
        Scene.Tell(listener => listener.OnFocus(focused));
    }

    /// <summary>The machine has hardly any memory left: whoever holds some without need should let go of it.</summary>
    public void RunLowOnMemory() => Scene.Tell(static listener => listener.OnLowMemory());

    public void RequestQuit() => QuitRequested = true;

    /// <summary>Runs a call into game code; an error ends only that call and is logged.</summary>
    public void Guard<T>(T target, Action<T> call)
    {
        try
        {
            call(target);
        }
        catch (Exception error)
        {
            Log.Error(error, (target as Behaviour)?.Object.PathInTree());
        }
    }

    public void Dispose()
    {
        if (IsShuttingDown)
            return;
        Enter();
        Scene.Tell(static listener => listener.OnQuit());
        IsShuttingDown = true;
        foreach (var root in Scene.Roots.ToArray())
            root.DestroyNow();
        Services.Dispose();
        Audio.Dispose();
        Glyphs.Dispose();
        Fonts.Dispose();
        Assets.Dispose();
        Running.Value = null;
    }

    private void Enter()
    {
        if (Running.Value != this)
            Running.Value = this;
    }
}
