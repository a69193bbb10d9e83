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
    /// <summary>The window stays wider than this for its height, since every screen is laid out for it.</summary>
    private const float LeastRatio = 1.61f;

    private const int FramesBetweenMemoryChecks = 60 * GameClock.FramesPerSecond;

    private static readonly Color Ground = new(55, 21, 53);

    private readonly GraphicsDeviceManager _graphics;
    private readonly StageOptions _options;
    private readonly Action<WindowHost> _start;
    private SceneRenderer _renderer = null!;
    private KeyboardState _keys;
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
        _graphics = new GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = (int)options.ScreenSize.X,
            PreferredBackBufferHeight = (int)options.ScreenSize.Y,
            GraphicsProfile = GraphicsProfile.HiDef,
            SynchronizeWithVerticalRetrace = true,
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
        Window.ClientSizeChanged += (_, _) => KeepShape();
        base.Initialize();
        Stage = new Stage(_options with { ScreenSize = BackBufferSize });
        Stage.Assets.ReadsAhead = true;
        _renderer = new SceneRenderer(GraphicsDevice);
        Activated += (_, _) => Stage.Focus(true);
        Deactivated += (_, _) => Stage.Focus(false);
        _start(this);

        // What the start took is no time of the game's: without this, many updates would come before the first picture.
        ResetElapsedTime();
    }

    protected override void Update(GameTime gameTime)
    {
        TrackMinimising();
        if (_isMinimised)
            return;
        if (ReadsInput)
            ReadInput();
        Stage.Update();
        ShowCursor();
        if (Stage.Time.Frame % FramesBetweenMemoryChecks == 0 && IsMemoryLow())
            Stage.RunLowOnMemory();
        if (Stage.QuitRequested)
            Exit();
    }

    protected override void Draw(GameTime gameTime)
    {
        if (_isMinimised)
            return;
        GraphicsDevice.Clear(Ground);
        _renderer.Draw(Stage.Drawing);
        if (_pictureFile is not null)
            BackBufferPicture.Save(GraphicsDevice, _pictureFile);
        _pictureFile = null;
        Drawn?.Invoke();
        Stage.EndFrame();
    }

    protected override void OnExiting(object sender, ExitingEventArgs args)
    {
        Stage.Dispose();
        base.OnExiting(sender, args);
    }

    private Vector2 BackBufferSize =>
        new(GraphicsDevice.PresentationParameters.BackBufferWidth, GraphicsDevice.PresentationParameters.BackBufferHeight);

    private void KeepShape()
    {
        var size = Window.ClientBounds;
        if (size.Width < 1 || size.Height < 1)
            return;
        if (size.Width < size.Height * LeastRatio)
        {
            _graphics.PreferredBackBufferWidth = size.Width;
            _graphics.PreferredBackBufferHeight = (int)(size.Width / LeastRatio);
            _graphics.ApplyChanges();
        }

        Stage.Screen.Resize(BackBufferSize);
    }

    /// <summary>A minimised window has no focus and no size; its frames, game time and music stop.</summary>
    private void TrackMinimising()
    {
        var minimised = !IsActive && WindowState.IsMinimised(Window.Handle);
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
        var place = new Vector2(mouse.X, Stage.Screen.Size.Y - mouse.Y);
        if (IsActive || mouse.LeftButton == ButtonState.Released)
            Stage.Pointer.Report(place, mouse.LeftButton == ButtonState.Pressed);
        if (mouse.ScrollWheelValue != _lastWheel)
            Stage.Pointer.ReportWheel((mouse.ScrollWheelValue - _lastWheel) / 120f);
        _lastWheel = mouse.ScrollWheelValue;
        ReadKeys();
    }

    private void ReadKeys()
    {
        var now = Microsoft.Xna.Framework.Input.Keyboard.GetState();
        for (var key = Keys.Back; key <= Keys.OemClear; key++)
        {
            if (now.IsKeyDown(key) && _keys.IsKeyUp(key))
                Stage.Keys.Press(key.ToString());
        }

        _keys = now;
    }
}
