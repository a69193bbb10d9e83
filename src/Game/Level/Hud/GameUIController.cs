namespace Quillo.Game.Level.Hud;

/// <summary>What the player sees around the kitchen: score, goal, time and boosts.</summary>
public class GameUIController;
