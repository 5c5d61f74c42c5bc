namespace Q7RModule.Localization;

/// <summary>A manager came too late: <see cref="LocalizationHelper"/> has one already.</summary>
public sealed class LocalizationHelperInitializedException(string message) : Exception(message);
