/*
 * Describes the server's lists as nested types whose marks say which values must name something in
 * the game, such as an event, a reward or a picture. The classes hold no logic. Stay and Letter
 * serve several lists, so a mark changed there changes the check of all of them.
 */
using Quillo.Game.Data;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>What the lists of the game's server name of the game. The server reads them without knowing it.</summary>
internal sealed class ServerLists
{
    public Plan? Calendar { get; set; }

    public List<Letter>? Letters { get; set; }

    public Letter? Invitation { get; set; }

    public List<Letter>? Coupons { get; set; }

    public Shop? Sales { get; set; }

    public Board? Announcements { get; set; }

    internal sealed class Plan
    {
        /// <summary>
        /// The check unwraps one list at a time, so both levels must stay in the type for it to
        /// reach the rows.
        /// </summary>
        public List<List<Stay>>? Activities { get; set; }

        public List<List<Stay>>? Offers { get; set; }

        public List<List<Stay>>? SalePacks { get; set; }

        public List<List<SaleStay>>? GemSales { get; set; }
    }

    internal sealed class Stay
    {
        [Row("events")] public string? Event { get; set; }
    }

    internal sealed class SaleStay
    {
        [Row("Sales")] public string? Event { get; set; }
    }

    internal sealed class Letter
    {
        [Row("game/rewards", "Name")] public string? Rewards { get; set; }

        [Sprite("LetterAtlas/*")] public string? Picture { get; set; }
    }

    internal sealed class Board
    {
        public List<Note>? Announcement { get; set; }
    }

    internal sealed class Note
    {
        [Sprite("LetterAtlas/*")] public string? ImgUrl { get; set; }
    }

    internal sealed class Shop
    {
        [Level] public int Level { get; set; }

        /// <summary>
        /// The keys are free names and are not looked up as columns; the check goes on into the
        /// values.
        /// </summary>
        public Dictionary<string, Sale>? Sales { get; set; }

        public List<Prize>? Prizes { get; set; }
    }

    internal sealed class Sale
    {
        [Product] public int Pack { get; set; }
    }

    internal sealed class Prize
    {
        [Reward] public int Type { get; set; }
    }
}
