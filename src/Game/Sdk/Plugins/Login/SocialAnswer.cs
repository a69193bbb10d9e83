namespace Quillo.Game.Sdk.Plugins.Login;

/// <summary>What the social network answers.</summary>
public sealed record SocialAnswer
{
    /// <summary>The player did not want to.</summary>
    public bool IsCancelled { get; init; }

    public string? Error { get; init; }

    /// <summary>The whole answer as JSON.</summary>
    public string Text { get; init; } = "";

    public IReadOnlyDictionary<string, string> Fields { get; init; } = new Dictionary<string, string>();
}
