/*
 * Picks a set of links when the widget is created and draws those whose screen is registered. The
 * view calls `links()` again instead of keeping the first result, so that it gets the current
 * texts.
 */
import { configuration } from "@/base-models/constants/constants";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Services } from "@/framework/elements/api/links/services";
import { findComponent } from "@/framework/registry";
import { type ComponentParams, screen } from "@/framework/screen";
import { links } from "./links";
import { nls } from "./texts";

type LinkSet = keyof ReturnType<typeof links>;

/**
 * A `type` that isn't a key of the sets is ignored, as if there were none. So `loans` gives the
 * loan links, while an unknown name gives `makers` for the segment `CORP` and `default` for
 * others.
 */
const quickLinks = ({ params }: ComponentParams<{ type?: LinkSet }>) => ({
  type: params.type && params.type in links() ? params.type : configuration.userSegment === "CORP" ? "makers" : "default",
});

export default screen(quickLinks, ({ type }) => {
  // Matches both `term-deposits` and `term-deposits-details`.
  const heading = type.startsWith("term-deposits") ? nls.tdwidgetHeading : nls.widgetHeading;
  return (
    <PageSection heading={heading}>
      <Services label={heading} services={links()[type].filter(({ name }) => findComponent(name))} />
    </PageSection>
  );
});
