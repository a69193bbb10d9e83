using Quillo.Protocol;

namespace Quillo.Server.Api.Gifts;

/// <summary>Energy that goes from one to another, or a request for it.</summary>
/// <param name="Id">Unlike any other.</param>
/// <param name="SenderId">Who gives or asks, by the id on the social network.</param>
/// <param name="ReceiverId">Who gets it or is asked.</param>
/// <param name="Status">What has become of it.</param>
/// <param name="MadeAt">Milliseconds since 1970.</param>
internal sealed record GiftRow(string Id, string SenderId, string ReceiverId, GiftStatus Status, long MadeAt);
