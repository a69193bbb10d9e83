namespace Quillo.Server.Api.Help;

/// <summary>What the helper knows.</summary>
/// <param name="Greeting">Says who answers, by language.</param>
/// <param name="Otherwise">The answer to a question that no topic fits.</param>
internal sealed record HelpBook(IReadOnlyDictionary<string, string> Greeting, IReadOnlyDictionary<string, string> Otherwise, IReadOnlyList<HelpTopic> Topics)
{
    private const string English = "en";

    /// <summary>By the topic that has most words of the question.</summary>
    public string Answer(string question, string language)
    {
        var text = question.ToLowerInvariant();
        var (topic, words) = Topics.Select(topic => (topic, topic.CountWords(text))).MaxBy(static found => found.Item2);
        return $"{In(Greeting, language)}\n{In(words > 0 ? topic.Texts : Otherwise, language)}";
    }

    private static string In(IReadOnlyDictionary<string, string> texts, string language) => texts.TryGetValue(language, out var text) ? text : texts[English];
}
