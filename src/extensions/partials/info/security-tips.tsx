/*
 * Draws a section for each group of security tips, with its points as a bulleted list.
 */
import { nls } from "@/extensions/resources/nls/security-tips";
import { PageSection } from "@/framework/elements/api/display/page-section";

export default function SecurityTips() {
  // The heading is taken out of the group first, since whatever remains becomes a bullet.
  return Object.values(nls).map(({ heading, ...points }) => (
    <PageSection key={heading} heading={heading}>
      <ul>
        {Object.values(points).map((point) => (
          <li key={point}>{point}</li>
        ))}
      </ul>
    </PageSection>
  ));
}
