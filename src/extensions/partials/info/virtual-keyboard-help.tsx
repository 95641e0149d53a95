/*
 * Shows why the virtual keyboard is worth using, then how to use it in three numbered steps.
 */
import { nls } from "@/extensions/resources/nls/virtual-keyboard-help";
import { PageSection } from "@/framework/elements/api/display/page-section";

export default function VirtualKeyboardHelp() {
  return (
    <PageSection>
      <p>{nls.why}</p>
      <ol>
        <li>{nls.one}</li>
        <li>{nls.two}</li>
        <li>{nls.three}</li>
      </ol>
    </PageSection>
  );
}
