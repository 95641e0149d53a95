import { ConfirmDialog } from "@/framework/elements/api/display/confirm-dialog";
import { goBack } from "@/framework/elements/core/dashboard/covers";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";

/** Asks the present screen's own question before the user goes back. */
export default screen(
  () => ({}),
  (_, dashboard) => (
    <ConfirmDialog
      sendsNothing
      title={generic.common.back}
      text={dashboard.beforeBack?.() ?? ""}
      onYes={() => goBack(1)}
      onClose={dashboard.resetModalComponent}
    />
  ),
);
