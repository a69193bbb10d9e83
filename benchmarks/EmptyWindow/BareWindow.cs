using Microsoft.Xna.Framework;

namespace Quillo.EmptyWindow;

/// <summary>The least that a window can do: it clears itself once and ends.</summary>
internal sealed class BareWindow : Game
{
    public BareWindow() => _ = new GraphicsDeviceManager(this)
    {
        PreferredBackBufferWidth = 1334,
        PreferredBackBufferHeight = 750,
    };

    protected override void Draw(GameTime gameTime)
    {
        GraphicsDevice.Clear(Color.Black);
        GraphicsDevice.Present();
        Environment.Exit(0);
    }
}
