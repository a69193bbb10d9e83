using System.Security.Cryptography;
using System.Text;
using Quillo.Protocol;
using Quillo.Server.Api.Calendar;

namespace Quillo.Server.Api.Ranks;

/// <summary>
/// Those who play against the player. Each of them sits down a few times during a round, and some play well. All follows
/// from the round's id, so that nobody's score ever falls.
/// </summary>
internal static class RankField
{
    /// <summary>What the best of them may reach.</summary>
    private const double TopScore = 9000;

    private const int MostSittings = 7;

    /// <summary>Enough that not everybody gets a prize.</summary>
    private static readonly string[] Strangers =
    [
        "Aino", "Alba", "Amelie", "Anouk", "Arjun", "Aylin", "Bao", "Bela", "Benno", "Beppe", "Birte", "Bruna", "Caro", "Cem",
        "Chidi", "Clara", "Dario", "Dilan", "Dina", "Dora", "Ebba", "Edda", "Eli", "Elif", "Emre", "Enzo", "Esme", "Fatou",
        "Finn", "Freya", "Fritz", "Gaia", "Goran", "Greta", "Gus", "Hana", "Haru", "Hilde", "Hugo", "Ida", "Ilja", "Imani",
        "Ines", "Iris", "Ivo", "Jona", "Jun", "Juno", "Kaia", "Karl", "Kenji", "Kofi", "Lars", "Leila", "Lina", "Lotte", "Luca",
        "Mads", "Maia", "Malik", "Marek", "Mei", "Mika", "Milan", "Mina", "Nadia", "Nils", "Noor", "Nora", "Ola", "Olga", "Omar",
        "Otto", "Paola", "Per", "Petra", "Pia", "Quinn", "Rafa", "Remy", "Rin", "Rosa", "Ruben", "Sana", "Selma", "Sora",
        "Stella", "Tariq", "Tessa", "Timo", "Tomas", "Tove", "Ugo", "Uma", "Vera", "Viola", "Vito", "Wanda", "Wim", "Xenia",
        "Yann", "Yara", "Yuki", "Zara", "Zeno", "Zita",
    ];

    /// <summary>Everybody who has played so far.</summary>
    public static IEnumerable<Standing> Of(Round round, DateTimeOffset now)
    {
        var random = new Random(BitConverter.ToInt32(SHA256.HashData(Encoding.UTF8.GetBytes(round.Id))));
        var strangers = Strangers.Select(name => random.Next(2) == 0 ? name : $"{name}{random.Next(2, 99)}");
        foreach (var name in Neighbour.All.Select(static neighbour => neighbour.Name).Concat(strangers.ToArray()))
        {
            if (Play(name, round, now, random) is { } standing)
                yield return standing;
        }
    }

    private static Standing? Play(string name, Round round, DateTimeOffset now, Random random)
    {
        var skill = random.NextDouble() * random.NextDouble();
        var best = default(Standing);
        var isEager = random.Next(3) > 0;
        for (var left = random.Next(1, MostSittings); left > 0; left--)
        {
            // Many sit down as soon as the doors open, so that nobody is ever alone on the board.
            var time = isEager ? round.Start : round.Start + ((round.End - round.Start) * random.NextDouble());
            isEager = false;
            var score = (long)(TopScore * (0.1 + (0.9 * skill)) * (0.5 + (0.5 * random.NextDouble())));
            if (time <= now && score > (best?.Score ?? 0))
                best = new Standing(name, score, time.ToUnixTimeMilliseconds());
        }

        return best;
    }
}
