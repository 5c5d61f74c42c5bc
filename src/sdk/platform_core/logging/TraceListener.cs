using System.Collections;

namespace Q7RPlatform.Diagnostics;

/// <summary>Where a tracing service would learn which program it traces. None is attached.</summary>
public static class TraceListener
{
    public static void Init(Hashtable facts) { }
}
