/*
 * Ties the name of an event level to the method that draws its picture and to the words that
 * belong to it. The table holds references to the draw methods, so nothing is drawn until Svg is
 * called; Svg then runs the one method on a fresh Paper and returns the page as text. No state
 * stays behind between calls, so one picture can be made again without the others. The word places
 * are plain text that is not checked against the drawing here, so a thing that moves in its scene
 * needs its entry moved too.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events;

/// <summary>A level's picture, 520 x 320, and the places of its words: 100 pixels a unit from the middle, y up.</summary>
internal sealed record EventPicture(string Name, Action<Paper> Draw, string Words)
{
    /// <summary>All lines have round ends, so the attribute is written only once, for the whole page.</summary>
    public string Svg()
    {
        // The search below needs exactly this text, down to the leading space and the order of the
        // two attributes. An element that spells them otherwise keeps its own copy, which makes
        // the page longer but looks the same. The leading space also parts the attributes from the
        // tag name.
        const string round = " stroke-linecap=\"round\" stroke-linejoin=\"round\"";
        // The middle of this page is 260, 160, so a word at x, y lies at pixel 260 + 100x, 160 -
        // 100y: HEART 0.4 -0.15 is at 300, 175.
        var paper = new Paper(520, 320);
        Draw(paper);
        // Removal comes before insertion, or the new copy would go as well. Index 4 is right
        // behind the four characters that open the svg tag, so the text from Paper has to begin
        // with that tag, with no header or space before it. Shapes inherit both properties from
        // the root, even those that did not set them.
        return paper.Svg().Replace(round, "").Insert(4, round);
    }
}

/// <summary>The pictures under the levels of the Valentine and Easter events.</summary>
internal static class EventPictures
{
    /// <summary>
    /// Words are parted by a comma and a space, and each is followed by x and y, which stay within
    /// 2.6 and 1.6 of the middle, the edges of the page. CAKE -0.254 0.172 gives pixel 234.6,
    /// 142.8, and Easter.Baking puts its cake at 234.6, 149.8: x agrees, while y differs a little
    /// because the origin of a drawing need not be the middle of what one sees.
    /// </summary>
    public static readonly EventPicture[] All =
    [
        new("event_valentine_01", Valentine.Breakfast.Draw,
            "HEART 0.4 -0.15, FORK 0.95 -1.1, TOAST -0.95 -0.95, ROSE -2.1 -0.25, JUICE -0.8 0.35, PILLOW -0.2 1"),
        new("event_valentine_02", Valentine.Letter.Draw, "LAMP -0.95 0.45, LETTER 0.2 -0.17, PENCIL 0.5 -0.75, PHOTO 1 0.3, MUG 1.5 -0.35"),
        new("event_valentine_03", Valentine.Baking.Draw,
            "BOWL -0.525 0.1, EGG -0.9 -0.55, CREAM 0.793 0.462, CHERRY 0.727 0.797, MILK -1.95 -0.4, WHISK 0.1 -1"),
        new("event_valentine_04", Valentine.Bench.Draw,
            "CAT -1.2 -0.1, ROBIN 0.55 0.85, TREE 0.53 0.33, CLOUD -0.58 0.75, DOG -0.45 -0.25, BIKE 1.55 0.1"),
        new("event_valentine_05", Valentine.SweetShop.Draw,
            "MUFFIN 1.15 0.03, GUMBALL -1.35 -0.2, DONUT -1.53 -1.05, COOKIE 1.75 -1.1, COIN 0.53 -1.12, LOLLIPOP -0.08 -0.51"),
        new("event_valentine_06", Valentine.Serenade.Draw,
            "PIGEON -1.6 0.15, BERET -0.17 0.45, BOW -0.55 0.05, STOOL -0.58 -0.63, PUPPY -1.17 -1.26, CELLO 0.31 -0.135"),
        new("event_valentine_07", Valentine.Doorstep.Draw,
            "PARCEL -0.145 -0.77, IVY -1.62 -0.12, WREATH 0.073 0.506, BELL -0.678 0.005, KNOB 0.539 -0.384"),
        new("event_valentine_08", Valentine.Beach.Draw,
            "CASTLE -1.07 -1.034, CHAIR 0.984 -0.205, UMBRELLA 1.343 0.407, SAILBOAT -0.766 -0.088, SHELL 1.668 -0.973"),
        new("event_valentine_09", Valentine.Snowman.Draw,
            "HAT 1.294 0.79, CARROT 1.038 0.374, SCARF 1.051 -0.235, SLED -0.936 -0.117, FOX 0.111 -0.119, MITTEN -1.603 -0.716"),
        new("event_valentine_10", Valentine.Fort.Draw,
            "POPCORN 1.19 -1.179, BLANKET 0.052 0.603, TEDDY -0.575 -0.608, SLIPPER -1.333 -1.353, LANTERN 0.406 0.238, MOON -1.658 0.658"),
        new("event_valentine_11", Valentine.Funfair.Draw,
            "TICKET -1.38 -0.71, TENT -0.62 -0.39, PONY 0.96 -0.24, SLIDE 1.36 0.48, FLAG -1.06 0.22, WHEEL 0.24 0.7"),
        new("event_valentine_12", Valentine.Tea.Draw,
            "TEAPOT -0.22 -0.38, SPOON -0.99 -1.12, CUP 1.94 -0.55, VASE -0.567 0.227, CAKE 1.427 -0.102, CLOCK 0.138 0.721"),
        new("event_valentine_13", Valentine.Cards.Draw,
            "RIBBON 0.775 0.521, GLUE -1.94 -1, PAPER -0.53 -0.88, STAMP 1.692 -1.178, PAINT -1.23 0.15, BRUSH 0.538 -1.045"),
        new("event_valentine_14", Valentine.Picnic.Draw,
            "BASKET -0.231 -0.031, APPLE -1.185 -0.338, GRAPES -0.411 -0.707, JAM 0.584 -0.456, BREAD 1.481 -0.288, ANT 0.277 -1.184"),
        new("event_valentine_15", Valentine.Lake.Draw,
            "DUCK -0.304 -1.139, LILY 0.839 -0.981, CANOE -0.546 -0.422, BRIDGE 1.254 0.167, SWAN 1.547 -0.657, FROG 1.7 -1.43"),
        new("event_valentine_16", Valentine.Party.Draw,
            "STAR -1.75 0.9, GARLAND -1.25 0.6, PUNCH 0.752 -1.21, OWL 2.015 0.868, GIFT 1.792 -1.182, FIREWORK 0.769 0.679"),

        new("event_easter_01", Easter.Hunt.Draw,
            "EGG 0.86 -1.27, BASKET 0 -0.35, RABBIT -1.05 -0.7, DAISY -0.14 -1.13, SUN -0.16 0.9, FENCE -1.8 -1"),
        new("event_easter_02", Easter.Yard.Draw,
            "LAMB 0.66 -0.53, GOOSE -0.32 -0.39, BUCKET -1.49 -1.27, BARN -1.9 0.21, HAY 2.18 -0.11, CHICK -1.4 -0.45"),
        new("event_easter_03", Easter.AppleTree.Draw,
            "BIRD -1.03 0.72, KITTEN -0.02 -0.77, NEST -0.12 0.51, BEE -0.65 -0.04, SWING -1.6 -0.025"),
        new("event_easter_04", Easter.AfterRain.Draw,
            "PUDDLE -1.57 -0.92, SNAIL 0.789 -0.689, UMBRELLA 1.39 -0.13, BOOTS 1.427 -0.992, RAINBOW -1.42 0.44"),
        new("event_easter_05", Easter.Planting.Draw,
            "SHED -1.22 0.22, POT 0.73 0.18, RAKE 2 -0.55, WORM -0.77 -1.26, SEED -0.1 -0.07, SPADE -1.66 -0.64"),
        new("event_easter_06", Easter.Meadows.Draw,
            "WINDMILL 0.1 0.3, SHEEP -1.65 -0.43, TRACTOR 0.96 -0.22, TULIP 1.61 -1.09, MOLE -1.82 -1.05"),
        new("event_easter_07", Easter.Wind.Draw,
            "CLOUD -1.58 0.64, TREE -0.71 0.22, KITE 0.96 0.86, SCOOTER 1.229 -0.391, DAFFODIL -1.21 -1.1"),
        new("event_easter_08", Easter.Painting.Draw,
            "VASE 0.39 -0.38, CURTAIN -0.653 0.683, TWIG 0.147 0.195, BRUSH 0.41 -1.21, PAINT 1.63 -0.3, CRAYON -1.28 -1.14"),
        new("event_easter_09", Easter.Baking.Draw,
            "JAR -1.69 0.75, SCALE -0.46 0.9, CAKE -0.254 0.172, OVEN 1.126 -0.108, APRON -1.54 -0.17, CARROT 0.46 -0.98"),
        new("event_easter_10", Easter.Grass.Draw,
            "LEAF -1.08 0.04, BUD -0.3 0.22, LADYBUG -0.56 -0.74, ANT -0.187 -1.296, CRICKET 1.23 -0.39, BEETLE 0.83 -1.031"),
        new("event_easter_11", Easter.Cleaning.Draw,
            "WINDOW -1.519 0.598, BROOM -1.237 -0.159, SPONGE -0.739 -0.591, LADDER 0.138 0.021, PUPPY 1.27 -1.157"),
        new("event_easter_12", Easter.Wood.Draw,
            "OWL -1.56 0.75, SQUIRREL -0.72 0.37, FOX -1.66 -0.91, HEDGEHOG -0.568 -1.415, DEER 1.5 0.22, FAWN 1.21 -0.35"),
        new("event_easter_13", Easter.Playground.Draw,
            "SLIDE -0.95 0.34, SEESAW 1.634 -0.388, TRIKE -1.85 -0.64, BALLOON 1.09 0.45, FLAG -1.93 0.7, SANDBOX -0.18 -1.316"),
        new("event_easter_14", Easter.Table.Draw,
            "BLOSSOM 0.11 0.64, MUFFIN 0.19 -0.18, HONEY -1.04 -0.33, BUNNY 0.13 -1.03, CHAIR 1.82 -0.73"),
    ];
}
