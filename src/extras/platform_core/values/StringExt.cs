using System.Text;
using System.Text.RegularExpressions;

namespace Corvella;

/// <summary>Converts texts to Base64 and back, and compares them with wildcards.</summary>
public static class StringExt
{
    public static string Base64Encode(this string src, Encoding enc) => Convert.ToBase64String(enc.GetBytes(src));
    public static string Base64Decode(this string src, Encoding enc) => enc.GetString(Convert.FromBase64String(src));

    public static bool IsBase64String(this string s) => s.Trim().Length % 4 == 0 && Regex.IsMatch(s.Trim(), @"^[a-zA-Z0-9\+/]*={0,3}$");

    /// <summary>In any letter case; "*" stands for any text and "?" for any one character.</summary>
    public static bool Like(this string str, string wildcard) => Regex.IsMatch(
        str, $"^{Regex.Escape(wildcard).Replace(@"\*", ".*").Replace(@"\?", ".")}$",
        RegexOptions.IgnoreCase | RegexOptions.Singleline | RegexOptions.CultureInvariant);
}
