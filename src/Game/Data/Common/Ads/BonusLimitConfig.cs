/*
 * Holds one limit row, which BonusConfig.LimitId points to through its Row attribute.
 */
namespace Quillo.Game.Data.Common.Ads;

/// <summary>A limit on bonuses.</summary>
public sealed class BonusLimitConfig
{
    public int Id { get; set; }
    [OneOf("coin", "gem")] public string Type { get; set; } = "";
    public int Limit { get; set; }
    public int Life { get; set; }
}
