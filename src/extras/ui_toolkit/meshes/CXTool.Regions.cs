using Lexiglade;

namespace CXCommon;

// Finds the connected regions of a grid, indexed [x, y], and traces their borders by marching squares.
public partial class CXTool
{
    public static byte[,] CreateBitMapFromBlocks(IEnumerable<Point> blks, byte posVal, byte negVal, int xmax, int ymax)
    {
        var (grid, blocks) = (new byte[xmax, ymax], blks.ToHashSet());
        foreach (var cell in Cells(xmax, ymax))
            grid[cell.X, cell.Y] = blocks.Contains(cell) ? posVal : negVal;

        return grid;
    }

    /// <summary>Numbers the regions of cells that are not 0, and returns the largest number. Some numbers below it may be unused.</summary>
    /// <exception cref="OverflowException">The scan needs more than 255 numbers.</exception>
    public static int ConnectedComponentLabeling(byte[,] data, byte[,] labels, int xmax, int ymax, bool use8Way)
    {
        // Each label leads to a smaller one of its region, and the smallest to itself.
        List<byte> leads = [0];
        var filled = Cells(xmax, ymax).Select(cell => new Point(cell.X, ymax - 1 - cell.Y)).Where(cell => Grid(data, cell) != 0).ToList();
        Array.Clear(labels);
        foreach (var cell in filled)
        {
            var around = (use8Way ? Get5Neighbors(labels, cell) : Get3Neighbors(labels, cell)).Select(Smallest).ToList();
            if (around.Count == 0)
                leads.Add(checked((byte)leads.Count));

            byte label = labels[cell.X, cell.Y] = around.Count == 0 ? leads[^1] : around.Min();
            around.ForEach(other => leads[other] = label);
        }

        filled.ForEach(cell => labels[cell.X, cell.Y] = Smallest(labels[cell.X, cell.Y]));
        return filled.Select(cell => (int)Grid(labels, cell)).DefaultIfEmpty().Max();

        byte Smallest(byte label) => leads[label] == label ? label : Smallest(leads[label]);
    }

    /// <summary>The labels to the left and in the three cells above.</summary>
    public static HashSet<byte> Get5Neighbors(byte[,] grid, Point cur) => LabelsAround(grid, cur, (-1, 0), (-1, 1), (0, 1), (1, 1));

    /// <summary>The labels to the left and above.</summary>
    public static HashSet<byte> Get3Neighbors(byte[,] grid, Point cur) => LabelsAround(grid, cur, (-1, 0), (0, 1));

    public static byte Grid(byte[,] grid, Point p) => Grid(grid, p.X, p.Y);

    /// <summary>0 outside the grid.</summary>
    public static byte Grid(byte[,] grid, int x, int y) =>
        x >= 0 && y >= 0 && x < grid.GetLength(0) && y < grid.GetLength(1) ? grid[x, y] : (byte)0;

    /// <summary>Returns a bit for each of the four cells from (x, y) on that contains the value, counterclockwise.</summary>
    public static int MarchingSquareVal(byte[,] data, int x, int y, int v) =>
        (Grid(data, x, y) == v ? 1 : 0) | (Grid(data, x + 1, y) == v ? 2 : 0)
        | (Grid(data, x + 1, y + 1) == v ? 4 : 0) | (Grid(data, x, y + 1) == v ? 8 : 0);

    /// <summary>Returns (-1, -1) if no cell contains the value.</summary>
    public static Point FindFirstOccurance(byte[,] grid, int val) =>
        Cells(grid.GetLength(0), grid.GetLength(1)).FirstOrDefault(cell => Grid(grid, cell) == val, new Point(-1, -1));

    /// <summary>The closed path around a region. A corner has the numbers of the cell to its lower left.</summary>
    public static Point[]? CreateEdgePointsForLabel(byte[,] labels, int labelIndex)
    {
        if (FindFirstOccurance(labels, labelIndex) is not { X: >= 0 } first)
            return null;

        List<Point> path = [new(first.X - 1, first.Y - 1)];
        (int X, int Y) left = (-1, 0), down = (0, -1), right = (1, 0), up = (0, 1), step = (0, 0);
        do
        {
            var at = path[^1];
            int value = MarchingSquareVal(labels, at.X, at.Y, labelIndex);
            if (value is 0 or 15)
            {
                Log.Error(path.Count == 1
                    ? $"CreateBoundMeshFromBlocks initialVal({value}) is out of range {at}"
                    : $"CreateBoundMeshFromBlocks MarchingSquareVal for {at} is {value}");
                return null;
            }

            step = value switch
            {
                1 or 3 or 7 => left,
                2 or 6 or 14 => down,
                4 or 12 or 13 => right,
                5 => step == up ? right : left,
                10 => step == left ? up : down,
                _ => up,
            };
            path.Add(new Point(at.X + step.X, at.Y + step.Y));
        }
        while (path[^1] != path[0]);

        return [.. path];
    }

    public static void Print(byte[,] board) => Log.Info(string.Join('\n', Enumerable.Range(0, board.GetLength(1)).Reverse()
        .Select(y => string.Concat(Enumerable.Range(0, board.GetLength(0)).Select(x => board[x, y])))));

    private static IEnumerable<Point> Cells(int width, int height) =>
        Enumerable.Range(0, width * height).Select(at => new Point(at % width, at / width));

    private static HashSet<byte> LabelsAround(byte[,] grid, Point cur, params (int X, int Y)[] steps) =>
        [.. steps.Select(step => Grid(grid, cur.X + step.X, cur.Y + step.Y)).Where(label => label != 0)];
}
