import { PatternLock } from "@/framework/elements/api/access/pattern-lock";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./texts";

interface Params {
  /** The first drawing. */
  setPattern: string;
  JWTToken: string;
  enrollUser(token: string): Promise<void>;
}

/** How long a wrong drawing stays in sight. */
const fading = 500;

const confirmPattern = ({ params, dashboard }: ComponentParams<Params>) =>
  viewModel({
    confirmPattern: "",
    opened() {
      dashboard.headerName = nls.confirmPattern;
      this.confirmPattern = "";
    },
    closed() {
      this.confirmPattern = "";
    },
    get matches() {
      return this.confirmPattern === params.setPattern;
    },
    draw(pattern: string) {
      this.confirmPattern = pattern;
      if (this.matches) return;
      setTimeout(() => {
        if (this.confirmPattern === pattern) this.confirmPattern = "";
      }, fading);
    },
    proceedForConfirmPattern() {
      return params.enrollUser(params.JWTToken);
    },
  });

export default screen(confirmPattern, (vm) => {
  const wrong = !!vm.confirmPattern && !vm.matches;
  return (
    <>
      <PageSection>
        <p role="status">{wrong ? nls.patternDoesNotMatch : nls.pleaseEnterPattern}</p>
        <PatternLock
          label={nls.confirmPattern}
          value={vm.confirmPattern}
          onDraw={vm.draw}
          outcome={vm.matches ? "right" : wrong ? "wrong" : undefined}
        />
      </PageSection>
      <CallButton mt="lg" size="md" disabled={!vm.matches} onClick={vm.proceedForConfirmPattern}>
        {generic.common.confirm}
      </CallButton>
    </>
  );
});
