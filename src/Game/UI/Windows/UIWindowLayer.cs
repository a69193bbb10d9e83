namespace Quillo.Game.UI.Windows;

/// <summary>Where a registered window stands among the others; higher ones lie in front.</summary>
public enum UIWindowLayer
{
    None = 0,
    BackGround = 1,
    Normal = 2,
    ForeGround = 3,
    Guide = 4,
    Tips = 5,
    Notice = 6,
    Effect = 7,
    Waiting = 8,
    Max = 9,
}
