namespace Quillo.Game.Sdk.Plugins;

public enum AD_Event_Type
{
    Impression = 0,
    Click = 1,
}
