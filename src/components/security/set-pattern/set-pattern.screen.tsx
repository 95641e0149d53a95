/*
 * Lets the user draw a new login pattern. The view model holds the drawing: draw stores it, undo
 * empties it, and proceed passes it on to be confirmed.
 */
import { Button } from "@mantine/core";
import { PatternLock } from "@/framework/elements/api/access/pattern-lock";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./texts";
import { setPattern } from "./view-model";

/**
 * Undo is disabled while the pattern is empty, as there is nothing to take back.
 */
export default screen(
  setPattern,
  (vm) => (
    <FormPage
      sendsNothing
      submit={generic.common.proceed}
      onSubmit={vm.proceed}
      more={
        <Button variant="default" size="md" title={nls.clickHereToUndo} disabled={!vm.setPattern} onClick={vm.undo}>
          {nls.undo}
        </Button>
      }
    >
      <PageSection>
        <p>{nls.pleaseEnterPattern}</p>
        <p>{nls.fewest}</p>
        <PatternLock label={nls.patternLock} value={vm.setPattern} onDraw={vm.draw} />
      </PageSection>
    </FormPage>
  ),
  { heading: nls.patternLock },
);
