using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine.Drawing.Rendering;
using Quillo.Engine.Timing;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Engine.Hosting;

/// <summary>Runs a game in a window. A slow machine drops drawings, not updates; a long stall is dropped as a whole.</summary>
public sealed class WindowHost : Game
{
    /// <summary>The picture stays wider than this for its height, since every screen is laid out for it.</summary>
    private const float LeastRatio = 1.6f;

    /// <summary>Who looks at another window needs fewer pictures of this one, and more of the machine.</summary>
    private static readonly TimeSpan RestWithoutFocus = TimeSpan.FromMilliseconds(50);

    private const int FramesBetweenMemoryChecks = 60 * GameClock.FramesPerSecond;

    private readonly GraphicsDeviceManager _graphics;
    private readonly StageOptions _options;
    private readonly Action<WindowHost> _start;
    private SceneRenderer _renderer = null!;
    private Viewport _picture;
    private WindowInput _input = null!;
    private bool _isMinimised;
    private bool _wasMaximised;
    private readonly LinkWatch? _links;
    private volatile bool _isCalled;
    private string? _pictureFile;

    /// <param name="options">Its screen size is the window's first size.</param>
    /// <param name="start">Puts the first objects on the stage, once the window is there.</param>
    public WindowHost(StageOptions options, Action<WindowHost> start)
    {
        _options = options;
        _start = start;
        var size = FitScreen(options.ScreenSize * Sdl.Scale);
        _graphics = new GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = (int)size.X,
            PreferredBackBufferHeight = (int)size.Y,
            GraphicsProfile = GraphicsProfile.HiDef,
            SynchronizeWithVerticalRetrace = true,
            HardwareModeSwitch = false,
        };
        if (OperatingSystem.IsMacOS())
            _links = new LinkWatch(link => LinkOpened?.Invoke(link));
        IsMouseVisible = true;
        IsFixedTimeStep = true;
        TargetElapsedTime = TimeSpan.FromTicks(TimeSpan.TicksPerSecond / GameClock.FramesPerSecond);
        MaxElapsedTime = TimeSpan.FromMilliseconds(100);
        InactiveSleepTime = TimeSpan.Zero;
    }

    /// <summary>Called after each picture.</summary>
    public event Action? Drawn;

    /// <summary>The window is about to go. The program may take a little longer to end.</summary>
    public event Action? Closing;

    /// <summary>The system gives the program a link to open.</summary>
    public event Action<string>? LinkOpened;

    public Stage Stage { get; private set; } = null!;

    /// <summary>Whether the window begins maximised. Its first size is then the one to which it returns.</summary>
    public bool StartsMaximised { get; init; }

    /// <summary>Also while the picture fills the screen.</summary>
    public bool IsMaximised => _graphics.IsFullScreen ? _wasMaximised : Sdl.IsMaximised(Window.Handle);

    /// <summary>What its user has given the window, also while it is maximised or fills the screen; in the units of the options.</summary>
    public Vector2 Size => new Vector2(_graphics.PreferredBackBufferWidth, _graphics.PreferredBackBufferHeight) / Sdl.Scale;

    /// <summary>Shows where no picture is.</summary>
    public Color Ground { get; set; } = Color.Black;

    /// <summary>Whether mouse and keyboard reach the game; a script wants them for itself.</summary>
    public bool ReadsInput
    {
        get => _input.IsOn;
        set => _input.IsOn = value;
    }

    /// <summary>Tells the player something when there is no window yet, and will be none.</summary>
    public static void ShowMessage(string title, string text) => _ = Sdl.ShowMessage(kind: 0, title, text, window: 0);

    /// <summary>Puts the window before all others, also a minimised one. Any thread may call.</summary>
    public void BringToFront() => _isCalled = true;

    /// <summary>Saves the next picture that is drawn as a PNG file.</summary>
    public void TakePicture(string file) => _pictureFile = file;

    protected override void Initialize()
    {
        Window.AllowUserResizing = true;
        if (StartsMaximised)
            Sdl.MaximiseWindow(Window.Handle);
        base.Initialize();
        Stage = new Stage(_options);
        _renderer = new SceneRenderer(GraphicsDevice);
        _input = new WindowInput(Window, Stage);
        _input.FullScreenToggled += () => Stage.Screen.IsFull = !Stage.Screen.IsFull;
        Stage.Screen.FullScreenChanged += ToggleFullScreen;
        FitPicture();
        Window.ClientSizeChanged += (_, _) => Resize();
        Activated += (_, _) => InactiveSleepTime = TimeSpan.Zero;
        Deactivated += (_, _) => InactiveSleepTime = RestWithoutFocus;
        _start(this);

        // What the start took is no time of the game's: without this, many updates would come before the first picture.
        ResetElapsedTime();
    }

    protected override void Update(GameTime gameTime)
    {
        if (Stage.QuitRequested)
            Exit();
        if (_isCalled)
            ComeToFront();
        TrackMinimising();

        // The framework calls once before it shows the window, at a time when nothing can be drawn yet.
        if (_isMinimised || gameTime.ElapsedGameTime == TimeSpan.Zero)
            return;
        Stage.Pace.Begin();
        _input.Read();

        // Nobody has to watch a script play.
        Stage.Focus(IsActive || !ReadsInput);
        Stage.Guard(Stage, static stage => stage.Update());
        _input.ShowCursor();
        if (Stage.Time.Frame % FramesBetweenMemoryChecks == 0 && IsMemoryLow())
            Stage.RunLowOnMemory();
    }

    protected override void Draw(GameTime gameTime)
    {
        if (!_isMinimised)
            Stage.Guard(this, static host => host.Draw());
    }

    protected override void EndDraw()
    {
        base.EndDraw();
        if (!_isMinimised)
            Stage.Assets.SendAhead(GraphicsDevice);
        Stage.Pace.End();
    }

    private void Draw()
    {
        _renderer.Prepare(Stage.Drawing);
        GraphicsDevice.Clear(Ground);
        GraphicsDevice.Viewport = _picture;
        _renderer.Draw(Stage.Drawing);
        if (_pictureFile is { } file)
        {
            _pictureFile = null;
            BackBufferPicture.Save(GraphicsDevice, _picture.Bounds, file);
        }

        Drawn?.Invoke();
        Stage.EndFrame();
    }

    protected override void OnExiting(object sender, ExitingEventArgs args)
    {
        _input.Dispose();
        _links?.Dispose();
        Closing?.Invoke();

        // The game may still have something to send, and nobody should wait for that.
        Sdl.HideWindow(Window.Handle);
        Stage.Dispose();
        base.OnExiting(sender, args);
    }

    /// <summary>A window that is too large for the screen becomes smaller, with room for its frame.</summary>
    private static Vector2 FitScreen(Vector2 wanted)
    {
        const float PartWithoutFrame = 0.94f;
        var screen = Sdl.FreeScreen;
        var part = MathF.Min(screen.Width / wanted.X, screen.Height / wanted.Y) * PartWithoutFrame;
        return part >= 1 ? wanted : wanted * part;
    }

    /// <summary>
    /// The window has whatever size its user gives it. In one that is too high for its width, the game leaves bars above
    /// and below.
    /// </summary>
    private void FitPicture()
    {
        var window = GraphicsDevice.PresentationParameters;
        var height = Math.Min(window.BackBufferHeight, (int)(window.BackBufferWidth / LeastRatio));
        _picture = new Viewport(0, (window.BackBufferHeight - height) / 2, window.BackBufferWidth, height);
        _input.PictureBottom = _picture.Bounds.Bottom;
        Stage.Screen.Resize(new Vector2(_picture.Width, _picture.Height));
    }

    private void Resize()
    {
        FitPicture();
        if (_graphics.IsFullScreen || Sdl.IsMaximised(Window.Handle))
            return;

        // The size to which the window returns.
        _graphics.PreferredBackBufferWidth = GraphicsDevice.PresentationParameters.BackBufferWidth;
        _graphics.PreferredBackBufferHeight = GraphicsDevice.PresentationParameters.BackBufferHeight;
    }

    private void ToggleFullScreen()
    {
        _wasMaximised = IsMaximised;
        _graphics.ToggleFullScreen();
        if (_wasMaximised && !_graphics.IsFullScreen)
            Sdl.MaximiseWindow(Window.Handle);
    }

    private void ComeToFront()
    {
        _isCalled = false;
        if (Sdl.IsMinimised(Window.Handle))
            Sdl.RestoreWindow(Window.Handle);
        Sdl.RaiseWindow(Window.Handle);
    }

    /// <summary>A minimised window has no focus and no size; its frames, game time and music stop.</summary>
    private void TrackMinimising()
    {
        var minimised = !IsActive && Sdl.IsMinimised(Window.Handle);
        if (minimised == _isMinimised)
            return;
        _isMinimised = minimised;

        // Without pictures, only the clock holds the game back.
        IsFixedTimeStep |= minimised;
        Stage.Pause(minimised);
    }

    private static bool IsMemoryLow()
    {
        var memory = GC.GetGCMemoryInfo();
        return memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes;
    }
}
