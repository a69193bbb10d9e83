/*
 * Keeps recent reports in memory, in a separate queue for each kind. The public Add overloads pick
 * the queue by the type of the report, and the private one drops the oldest entry when that queue
 * is full.
 */
namespace Quillo.Game.Analytics;

/// <summary>What was reported in this run, the latest of each kind.</summary>
public sealed class GameEventLog
{
    /// <summary>
    /// Counts for each queue by itself, so many game events never push out a purchase.
    /// </summary>
    private const int Capacity = 500;

    private readonly Queue<GameEvent> _events = new();
    private readonly Queue<ItemChange> _itemChanges = new();
    private readonly Queue<PurchaseEvent> _purchases = new();
    private readonly Queue<LevelInfo> _levels = new();
    private readonly Queue<Decoration> _decorations = new();
    private readonly Queue<OpsEvent> _operations = new();

    /// <summary>
    /// A live view of the queue, oldest first: later reports show up in it.
    /// </summary>
    public IReadOnlyCollection<GameEvent> Events => _events;

    public IReadOnlyCollection<ItemChange> ItemChanges => _itemChanges;

    public IReadOnlyCollection<PurchaseEvent> Purchases => _purchases;

    public IReadOnlyCollection<LevelInfo> Levels => _levels;

    public IReadOnlyCollection<Decoration> Decorations => _decorations;

    public IReadOnlyCollection<OpsEvent> Operations => _operations;

    public void Add(GameEvent gameEvent) => Add(_events, gameEvent);

    public void Add(ItemChange change) => Add(_itemChanges, change);

    public void Add(PurchaseEvent purchase) => Add(_purchases, purchase);

    public void Add(LevelInfo level) => Add(_levels, level);

    public void Add(Decoration decoration) => Add(_decorations, decoration);

    public void Add(OpsEvent happened) => Add(_operations, happened);

    private static void Add<T>(Queue<T> queue, T item)
    {
        // Makes room before adding, so a queue never exceeds 500: report 501 pushes out the first.
        if (queue.Count == Capacity)
            queue.Dequeue();
        queue.Enqueue(item);
    }
}
