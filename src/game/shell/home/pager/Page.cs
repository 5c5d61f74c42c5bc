namespace Lexiglade.Shell;

/// <summary>A tab of the home page.</summary>
public enum Page { main, chapter, shop, covey, tallyboard }
