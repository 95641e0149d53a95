import { Button } from "@mantine/core";
import { switchPage } from "@/base-models/page";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls as methods } from "@/resources/nls/login-options";
import type { LoginMethod, Opener } from "./enrolment";
import { nls } from "./texts";

export default screen(
  ({ params: { method }, rootModel, dashboard }: ComponentParams<{ method: LoginMethod }, Opener>) => ({
    method,
    opened() {
      dashboard.isConfirmScreenVisited = true; // there is no way back to the secret
    },
    goOn() {
      if (rootModel.loadNextComponent) rootModel.loadNextComponent();
      else switchPage({}, true);
    },
  }),
  (vm) => (
    <>
      <OutcomeBanner title={methods[vm.method]}>{nls.done}</OutcomeBanner>
      <Button size="md" onClick={vm.goOn}>
        {generic.common.ok}
      </Button>
    </>
  ),
  { heading: ({ method }) => methods[method] },
);
