namespace Quillo.Game.App.Root;

/// <summary>The root of this game.</summary>
public sealed class MyMain : Main
{
    protected override Game CreateGame() => new MyGame();
}
