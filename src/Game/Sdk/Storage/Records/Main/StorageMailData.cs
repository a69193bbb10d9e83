namespace Quillo.Game.Sdk.Storage;

/// <summary>Mail.</summary>
[SaveRecord]
public sealed partial class StorageMailData
{
    [ForcesSave] public partial StorageDictionary<string, int> MailState { get; } // 0 while a mail is unread
}
