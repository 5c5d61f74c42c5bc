namespace Lexiglade.Accounts;

/// <summary>A file in the form of a post.</summary>
public sealed record SocialFile(string Name, byte[] Content)
{
    public override string ToString() => Name;
}
