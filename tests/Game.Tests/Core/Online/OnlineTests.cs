/*
 * Checks that a dynamic link packs its parameters into one escaped text, where a "{}" value leaves
 * only its key.
 */
using Kestrane.Game.Core.Online;

namespace Kestrane.Game.Tests.Core.Online;

public class OnlineTests
{
    [Fact]
    public void A_link_carries_its_parameters_escaped_as_one_text()
    {
        var link = new QVFirebaseDynamicLinks().CreateDynamicLink("p/", "A", "B", "C", "D", [new("k", "1"), new("e", "{}")]);
        Assert.Equal("p/?link=D?k%3D1%26e&apn=A&isi=B&ibi=C", link);
    }
}
