namespace Quillo.Game.Level.Devices.Props;

/// <summary>What a ladle does.</summary>
public enum SpoonAnimState
{
    Idel = 0,

    /// <summary>Gets ready to leave its place.</summary>
    Ready = 1,

    /// <summary>On the way to a pot.</summary>
    Fly = 2,

    /// <summary>Dips into it.</summary>
    Drop = 3,

    Work = 4,

    /// <summary>Comes out of it; it stays like this until it flies on.</summary>
    Lift = 5,
}
