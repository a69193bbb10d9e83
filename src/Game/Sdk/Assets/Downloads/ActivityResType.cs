namespace Quillo.Game.Sdk.Assets.Downloads;

/// <summary>Whose file it is that the server lists by itself, apart from the manifest.</summary>
public enum ActivityResType
{
    Non = -1,
    Activity = 0,
    Bundle = 1,
}
