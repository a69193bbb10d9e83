namespace Quillo.Game.Data.Common.Ads;

/// <summary>A place where an ad may show between levels.</summary>
public sealed class AdSettingConfig
{
    public int Id { get; set; }
    public int PlaceId { get; set; }
    public string Desc { get; set; } = "";
    public int ShowInterval { get; set; }
    public int ShowAfterNewBee { get; set; }
}
