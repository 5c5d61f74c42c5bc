namespace Q7RModule.CXPool;

/// <summary>The <see cref="Recycler"/> of a template that needs nothing more of it.</summary>
public class CXRecycler : Recycler;
