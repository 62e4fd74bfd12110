/*
 * Draws a person's outfit in the doll's coordinates, in two layers: OnBody for the trunk and
 * AtNeck for the collar. Both choose by the person's outfit and by whether the doll is seen from
 * behind. Within a layer, later shapes cover earlier ones, so trousers come before a waistcoat and
 * shirt patterns before what is worn over them. Colours come partly from the person and partly
 * from fixed tones.
 */
namespace Kestrane.Painters.Cast;

/// <summary>What somebody wears over the shirt. The shapes are generous, for the doll cuts them to its body.</summary>
sealed class Clothes(Person person, bool fromBehind)
{
    const string Gold = "#FFC94A";
    const string Vest = "#2C8672";
    const string BowTie = "#D8405A";

    /// <summary>
    /// The last arm stands for the shawl, and a new outfit without an arm of its own would get one
    /// too. Jacket and Apron are called for the front alone; their backs are drawn here.
    /// </summary>
    public string OnBody() => person.Outfit switch
    {
        Outfit.Dungarees => Dungarees(),
        Outfit.Waistcoat => Waistband() + Waistcoat(),
        Outfit.Jacket => Waistband() + (fromBehind ? Line("M0 660V930", Shaded(person.Top), 4) : Jacket()),
        Outfit.Apron =>
            Checks() + (fromBehind ? Waistband() + Line("M-60 630L70 890M60 630L-70 890M-150 900H150", "#7A4528", 20) : Apron()),
        _ => Waistband() + Shawl(),
    };

    /// <summary>
    /// The first arm must stay first: from behind, each outfit has the same plain collar, even the
    /// jacket, which has none in front. The last arm is left for dungarees and apron.
    /// </summary>
    public string AtNeck() => person.Outfit switch
    {
        _ when fromBehind => Line("M-46 640Q2 690 50 640", Lit(person.Top, 0.35), 30),
        Outfit.Waistcoat => Shape("M-46 612L4 660L-34 690L-62 640ZM50 612L4 660L42 690L66 640Z", White)
            + Shape("M4 668L-46 642Q-56 672-46 698ZM4 668L54 642Q64 672 54 698Z", Soft(BowTie))
            + Circle(4, 669, 13, Puffed(BowTie)),
        Outfit.Shawl => Repeat(9, i =>
            Circle(2 + Math.Cos(i * Math.PI / 8) * 54, 630 + Math.Sin(i * Math.PI / 8) * 52, 11, Puffed("#FFF6F0"))),
        Outfit.Jacket => "",
        _ => Line("M-46 628Q2 698 50 628", Lit(person.Top, 0.35), 15),
    };

    static string Button(double x, double y, double radius = 11) => Circle(x, y, radius, Puffed(Gold));

    /// <summary>
    /// Both directions are see-through, so the shirt's colour shows and the crossings come out
    /// darker.
    /// </summary>
    static string Checks() =>
        Repeat(8,
            i => Rect(-175 + i * 48, 600, 20, 400, "#5A1830", 0, 0.3) + Rect(-200, 640 + i * 48, 400, 20, "#5A1830", 0, 0.3));

    /// <summary>
    /// The straps are painted over the bib's upper edge, and the buttons over their ends.
    /// </summary>
    static string Apron() =>
        Shape("M-78 740H90Q95 850 160 880V1100H-160V880Q-85 850-78 740Z", Soft("#C98B52"))
        + Line("M-64 748L-58 630M76 748L64 630", "#7A4528", 20) + Button(-62, 760, 9) + Button(74, 760, 9)
        + Line("M25 830L36 775", "#FFD15C", 13) + Rect(-42, 815, 98, 75, "#A56A3A", 12);

    /// <summary>
    /// Starts at 930, so a waistcoat reaching to 995 hangs over it, while a jacket that ends at 935
    /// barely touches it.
    /// </summary>
    string Waistband() => Rect(-200, 930, 400, 200, Soft(person.Trousers));

    string Dungarees()
    {
        const string pocket = "M-30 805H44V850Q7 878-30 850Z";
        var denim = person.Trousers;
        // The shirt's stripes go first and the bib covers their middle. Each sags by 12 units,
        // half the offset of its control point. The straps serve both views, buttons and pocket
        // just the front.
        return Repeat(7, i => Line($"M-150 {672 + i * 42}Q0 {696 + i * 42} 150 {672 + i * 42}", "#FFF3D6", 13, 0.75))
            + Shape("M-66 750H78L86 880Q100 905 140 905V1100H-140V905Q-85 905-76 880Z", Soft(denim))
            + Line("M-52 760L-72 630M64 760L78 630", denim, 26)
            + (fromBehind
            ? ""
            : Button(-50, 768) + Button(62, 768) + Stroked(Shape(pocket, Shaded(denim, 0.2)), Lit(denim, 0.6), 3, 0.7));
    }

    /// <summary>
    /// The front is cut out in a V down to (6, 800), where the shirt shows and the seam begins. The
    /// buttons at 825, 873 and 921 sit beside the seam, at x = 20.
    /// </summary>
    string Waistcoat() =>
        fromBehind
            ? Shape("M-125 620H125Q110 760 170 820V975H-170V820Q-110 760-125 620Z", Soft(Vest))
                + Line("M-60 890H60", Shaded(Vest, 0.5), 14) + Button(0, 890)
            : Shape("M-58 620L6 800L66 620H125Q110 760 170 820V960L50 995L6 955L-40 995L-170 960V820Q-110 760-125 620Z",
                    Soft(Vest))
                + Line("M6 800V955", Shaded(Vest, 0.5), 4) + Repeat(3, i => Button(20, 825 + i * 48, 9))
                + Line("M22 875Q60 930 98 880", Gold, 5) + Line("M70 875H118M-105 875H-55", Shaded(Vest, 0.5), 7);

    /// <summary>
    /// The light panel is laid first and the lapels cover its edges. The left lapel is lit more
    /// than the right, as if light came from that side.
    /// </summary>
    string Jacket() =>
        Shape("M-50 620H56L46 935H-34Z", Soft("#FFF4E6"))
        + Shape("M-50 625L-92 690L-66 715L-80 740L-34 850Z", Lit(person.Top, 0.3))
        + Shape("M56 625L98 690L74 715L88 740L46 850Z", Lit(person.Top, 0.15))
        + Line("M-36 650Q6 780 44 650", "#E8A62E", 4) + Button(5, 722, 13);

    /// <summary>
    /// The opening and the brooch are left out from behind, where the cloth is closed.
    /// </summary>
    string Shawl() =>
        Shape("M-150 640H150V730Q70 790 6 850Q-60 790-150 730Z", Soft("#F3B4CC"))
        + (fromBehind ? ""
            : Shape("M-50 620H56Q40 730 6 780Q-36 730-50 620Z", Shaded(person.Top, 0.2))
                + Circle(6, 795, 20, Gold) + Circle(6, 795, 13, Puffed("#35C2B0")));
}
