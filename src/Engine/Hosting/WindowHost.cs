using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Microsoft.Xna.Framework.Input;
using Quillo.Engine.Drawing.Rendering;
using Quillo.Engine.Timing;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Engine.Hosting;

/// <summary>Runs a game in a window. A slow machine drops drawings, not updates; a long stall is dropped as a whole.</summary>
public sealed class WindowHost : Game
{
    /// <summary>The picture stays wider than this for its height, since every screen is laid out for it.</summary>
    private const float LeastRatio = 1.61f;

    private const int FramesBetweenMemoryChecks = 60 * GameClock.FramesPerSecond;

    private static readonly Color Ground = new(55, 21, 53);

    private readonly GraphicsDeviceManager _graphics;
    private readonly StageOptions _options;
    private readonly Action<WindowHost> _start;
    private readonly HashSet<Keys> _heldKeys = [];
    private SceneRenderer _renderer = null!;
    private Viewport _picture;
    private ClickWatch? _clicks;
    private int _lastWheel;
    private bool _isMinimised;
    private bool _cursorIsHand;
    private string? _pictureFile;

    /// <param name="options">Its screen size is the window's first size.</param>
    /// <param name="start">Puts the first objects on the stage, once the window is there.</param>
    public WindowHost(StageOptions options, Action<WindowHost> start)
    {
        _options = options;
        _start = start;
        var size = FitScreen(options.ScreenSize);
        _graphics = new GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = (int)size.X,
            PreferredBackBufferHeight = (int)size.Y,
            GraphicsProfile = GraphicsProfile.HiDef,
            SynchronizeWithVerticalRetrace = true,
            HardwareModeSwitch = false,
        };
        IsMouseVisible = true;
        IsFixedTimeStep = true;
        TargetElapsedTime = TimeSpan.FromTicks(TimeSpan.TicksPerSecond / GameClock.FramesPerSecond);
        MaxElapsedTime = TimeSpan.FromMilliseconds(100);
        InactiveSleepTime = TimeSpan.Zero;
    }

    /// <summary>Called after each picture.</summary>
    public event Action? Drawn;

    public Stage Stage { get; private set; } = null!;

    /// <summary>Whether mouse and keyboard reach the game; a script wants them for itself.</summary>
    public bool ReadsInput { get; set; } = true;

    public SceneRenderer Renderer => _renderer;

    /// <summary>Saves the next picture that is drawn as a PNG file.</summary>
    public void TakePicture(string file) => _pictureFile = file;

    protected override void Initialize()
    {
        Window.AllowUserResizing = true;
        base.Initialize();
        _picture = FitPicture();
        Stage = new Stage(_options with { ScreenSize = new Vector2(_picture.Width, _picture.Height) });
        Stage.Assets.ReadsAhead = true;
        _renderer = new SceneRenderer(GraphicsDevice);
        Window.ClientSizeChanged += (_, _) => Resize();
        Activated += (_, _) => Stage.Focus(true);
        Deactivated += (_, _) => Stage.Focus(false);
        Window.KeyDown += (_, key) => Press(key.Key);
        Window.KeyUp += (_, key) => _heldKeys.Remove(key.Key);
        _clicks = new ClickWatch(ReportMouse);
        _start(this);

        // What the start took is no time of the game's: without this, many updates would come before the first picture.
        ResetElapsedTime();
    }

    protected override void Update(GameTime gameTime)
    {
        if (Stage.QuitRequested)
            Exit();
        TrackMinimising();

        // The framework calls once before it shows the window, at a time when nothing can be drawn yet.
        if (_isMinimised || gameTime.ElapsedGameTime == TimeSpan.Zero)
            return;
        if (ReadsInput)
            ReadInput();
        Stage.Guard(Stage, static stage => stage.Update());
        ShowCursor();
        if (Stage.Time.Frame % FramesBetweenMemoryChecks == 0 && IsMemoryLow())
            Stage.RunLowOnMemory();
    }

    protected override void Draw(GameTime gameTime)
    {
        if (!_isMinimised)
            Stage.Guard(this, static host => host.Draw());
    }

    private void Draw()
    {
        GraphicsDevice.Clear(Ground);
        GraphicsDevice.Viewport = _picture;
        _renderer.Draw(Stage.Drawing);
        if (_pictureFile is not null)
            BackBufferPicture.Save(GraphicsDevice, _picture.Bounds, _pictureFile);
        _pictureFile = null;
        Drawn?.Invoke();
        Stage.EndFrame();
    }

    protected override void OnExiting(object sender, ExitingEventArgs args)
    {
        _clicks?.Dispose();
        Stage.Dispose();
        base.OnExiting(sender, args);
    }

    /// <summary>A window that is too large for the screen becomes smaller, with room for its frame.</summary>
    private static Vector2 FitScreen(Vector2 wanted)
    {
        const float PartWithoutFrame = 0.94f;
        var screen = Sdl.FreeScreen;
        var part = MathF.Min(screen.Width / wanted.X, screen.Height / wanted.Y);
        return part >= 1 ? wanted : wanted * part * PartWithoutFrame;
    }

    /// <summary>
    /// The window has whatever size its user gives it. In one that is too high for its width, the game leaves bars above
    /// and below.
    /// </summary>
    private Viewport FitPicture()
    {
        var window = GraphicsDevice.PresentationParameters;
        var height = Math.Min(window.BackBufferHeight, (int)(window.BackBufferWidth / LeastRatio));
        return new Viewport(0, (window.BackBufferHeight - height) / 2, window.BackBufferWidth, height);
    }

    private void Resize()
    {
        _picture = FitPicture();
        if (!_graphics.IsFullScreen)
        {
            // The size to which the window returns from the full screen.
            _graphics.PreferredBackBufferWidth = GraphicsDevice.PresentationParameters.BackBufferWidth;
            _graphics.PreferredBackBufferHeight = GraphicsDevice.PresentationParameters.BackBufferHeight;
        }

        Stage.Screen.Resize(new Vector2(_picture.Width, _picture.Height));
    }

    /// <summary>A minimised window has no focus and no size; its frames, game time and music stop.</summary>
    private void TrackMinimising()
    {
        var minimised = !IsActive && Sdl.IsMinimised(Window.Handle);
        if (minimised == _isMinimised)
            return;
        _isMinimised = minimised;
        Stage.Pause(minimised);
    }

    private static bool IsMemoryLow()
    {
        var memory = GC.GetGCMemoryInfo();
        return memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes;
    }

    private void ShowCursor()
    {
        var isHand = Stage.Pointer.IsOverClickable;
        if (isHand == _cursorIsHand)
            return;
        _cursorIsHand = isHand;
        Mouse.SetCursor(isHand ? MouseCursor.Hand : MouseCursor.Arrow);
    }

    private void ReadInput()
    {
        var mouse = Mouse.GetState();
        if (IsActive || mouse.LeftButton == ButtonState.Released)
            ReportMouse(mouse.X, mouse.Y, mouse.LeftButton == ButtonState.Pressed);
        if (mouse.ScrollWheelValue != _lastWheel)
            Stage.Pointer.ReportWheel((mouse.ScrollWheelValue - _lastWheel) / 120f);
        _lastWheel = mouse.ScrollWheelValue;
    }

    private void ReportMouse(int x, int y, bool down)
    {
        if (ReadsInput)
            Stage.Pointer.Report(new Vector2(x, _picture.Y + _picture.Height - y), down);
    }

    private void Press(Keys key)
    {
        // A key that is held down is told again and again.
        if (!_heldKeys.Add(key))
            return;
        if (key == Keys.F11)
            _graphics.ToggleFullScreen();
        if (ReadsInput)
            Stage.Keys.Press(key.ToString());
    }
}
