/*
 * Lets the user draw a new pattern a second time, and enrols it only if it equals the first
 * drawing. Whether it matches is derived from the latest drawing, and controls the button as well
 * as the colour or state of the lock. The drawing is emptied when the screen opens and closes, so
 * it doesn't outlast the visit.
 */
import { PatternLock } from "@/framework/elements/api/access/pattern-lock";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./texts";

interface Params {
  /** The pattern from the first drawing. */
  setPattern: string;
  JWTToken: string;
  enrollUser(token: string, pattern: string): Promise<void>;
}

/** How long a wrong pattern stays visible, in ms. */
const fading = 500;

const confirmPattern = ({ params }: ComponentParams<Params>) =>
  viewModel({
    confirmPattern: "",
    /** True if the latest drawing didn't match the first one. Stays true after that drawing has disappeared. */
    wrong: false,
    opened() {
      this.confirmPattern = "";
      this.wrong = false;
    },
    closed() {
      this.confirmPattern = "";
    },
    get matches() {
      return this.confirmPattern === params.setPattern;
    },
    draw(pattern: string) {
      this.confirmPattern = pattern;
      // Stored rather than derived, because the drawing is emptied soon and the message must
      // outlast it.
      this.wrong = !this.matches;
      if (this.matches) return;
      setTimeout(() => {
        // A newer drawing may have come in the meantime and must stay. If 1236 is followed by 1478
        // after 300 ms, the timer of 1236 finds 1478 and does nothing.
        if (this.confirmPattern === pattern) this.confirmPattern = "";
      }, fading);
    },
    // The button is disabled unless the patterns match, so this sends the confirmed one.
    proceedForConfirmPattern() {
      return params.enrollUser(params.JWTToken, this.confirmPattern);
    },
  });

export default screen(
  confirmPattern,
  (vm) => (
    <>
      <PageSection>
        <p role="status">{vm.wrong ? nls.patternDoesNotMatch : nls.pleaseEnterPattern}</p>
        <PatternLock
          label={nls.confirmPattern}
          value={vm.confirmPattern}
          onDraw={vm.draw}
          outcome={vm.matches ? "right" : vm.confirmPattern ? "wrong" : undefined}
        />
      </PageSection>
      <CallButton mt="lg" size="md" disabled={!vm.matches} onClick={vm.proceedForConfirmPattern}>
        {generic.common.confirm}
      </CallButton>
    </>
  ),
  { heading: nls.confirmPattern },
);
