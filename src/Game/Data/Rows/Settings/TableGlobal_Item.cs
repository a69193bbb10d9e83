/*
 * Carries an item's name and two pictures, both sought under UIIconAll; DataVisiter.GetItemConfigs
 * hands these rows out as a list.
 */
namespace Quillo.Game.Data.Rows.Settings;

/// <summary>An item with its pictures.</summary>
public sealed class TableGlobal_Item : TableBase
{
    public int id;

    [Text] public string name = "";
    [Sprite("UIIconAll/*")] public string pic_res = "";
    [Sprite("UIIconAll/*")] public string pic_res_big = "";

    public override int GetID() => id;
}
