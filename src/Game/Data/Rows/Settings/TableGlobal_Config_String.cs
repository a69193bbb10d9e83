namespace Quillo.Game.Data.Rows.Settings;

/// <summary>A text that features ask for by key.</summary>
public sealed class TableGlobal_Config_String : TableBase
{
    public int id;

    public string oldkey = "";
    [OneOf(typeof(ColorGlobalStringConfigKey))] public string key = "";
    [Rewards(When = "key=link_fb_reward,room_rv_reward")] public string value = "";
    public string desc = "";

    public override int GetID() => id;
}
