import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";

interface Info {
  header: string;
  description: string;
}

/** A heading and a text that explain the surrounding screen. */
export default screen(
  ({ rootModel }: ComponentParams<object, () => Info>) => rootModel(),
  ({ header, description }) => <PageSection heading={header}>{description}</PageSection>,
);
