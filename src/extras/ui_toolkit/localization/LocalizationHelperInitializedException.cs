namespace Q7RModule.Localization;

/// <summary>Thrown when a manager is set, but <see cref="LocalizationHelper"/> has one already.</summary>
public sealed class LocalizationHelperInitializedException(string message) : Exception(message);
