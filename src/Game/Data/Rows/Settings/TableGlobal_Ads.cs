/*
 * Carries the settings of one ad place, among them a switch, an unlock level and a daily limit;
 * the row enforces none of them itself.
 */
namespace Quillo.Game.Data.Rows.Settings;

/// <summary>A place where an ad may be shown.</summary>
public sealed class TableGlobal_Ads : TableBase
{
    public int id;

    public int ad_type;
    public int ad_unlock_level;
    public bool ad_switch;
    public int ad_place;
    public string reward_item = "";
    public string reward_amount = "";
    public int ad_cd_second;
    public int ad_limit_per_day;
    public string desc = "";

    public override int GetID() => id;
}
