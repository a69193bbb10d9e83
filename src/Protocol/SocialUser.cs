namespace Quillo.Protocol;

/// <summary>Somebody with an account at a provider of sign-ins.</summary>
/// <param name="Provider">The provider's name.</param>
/// <param name="Id">Unlike that of anybody else there.</param>
public sealed record SocialUser(string Provider, string Id, string Name, string Email);
