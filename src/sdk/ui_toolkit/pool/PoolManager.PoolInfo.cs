namespace Q7RModule.CXPool;

public partial class PoolManager
{
    /// <summary>One pool: a template, and all the objects that were made of it.</summary>
    /// <param name="sample">A copy of the template that was never active. It becomes the pool's first object.</param>
    public sealed class PoolInfo(string itemName, Template prefab, SceneObject? sample = null)
    {
        private readonly List<Recycler> made = [];

        public string itemName { get; } = itemName;
        public Template prefab { get; } = prefab;

        /// <summary>
        /// In the order of their creation. An object that other code has destroyed stays in the list until the next clear.
        /// </summary>
        public IReadOnlyList<Recycler> pooledObjects => made;

        internal int PreparedCount => made.Count(IsFree);

        /// <summary>Makes a copy that is inactive from the start, so none of its hooks has run.</summary>
        internal static SceneObject MakeAsleep(Template template) => SceneObject.Build(template.Name, parent: null, root =>
        {
            template.Layout(root);
            root.Active = false;
        });

        internal Recycler? FirstPrepared() => made.Find(IsFree);

        internal Recycler Make(string name, SceneObject? parent)
        {
            var copy = sample.Exists() ? sample : MakeAsleep(prefab);
            sample = null;
            var item = copy.GetOrAdd<Recycler>();
            item.itemName = name;
            copy.SetParent(parent);
            copy.Active = true;
            made.Add(item);
            return item;
        }

        /// <summary>Destroys the free objects. Returns true if the pool is empty afterwards.</summary>
        internal bool Clear() => ClearDownTo(0);

        internal bool ClearWithoutWarmUpInfo(PoolSetting setting) =>
            ClearDownTo(setting.warmUpInfos.Find(info => info.itemName == itemName)?.count ?? 0);

        private static bool IsFree(Recycler item) => item.Exists() && item.IsPrepared;

        private bool ClearDownTo(int kept)
        {
            int before = made.Count;
            sample?.Destroy();
            foreach (var item in made.ToArray().TakeWhile(_ => made.Count > kept))
            {
                if (item.Exists() && item.State != RECYCLE_STATE.PREPARED)
                    continue;

                made.Remove(item);
                item.Owner.Destroy();
            }

            Debugger.Verbose($"PoolInfo.Clear :: {prefab.Name} : ({before - made.Count} / {before})");
            return made.Count == 0;
        }
    }
}
