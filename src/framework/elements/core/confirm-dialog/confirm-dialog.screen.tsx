import { ConfirmDialog } from "@/framework/elements/api/display/confirm-dialog";
import { goBack } from "@/framework/elements/core/dashboard/covers";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** Asks before the user gives up the present screen. Escape means No, so the screen stays. */
export default screen(
  () => ({}),
  (_, dashboard) => {
    const question = dashboard.cancelQuestion ?? {};
    const { heading = nls.dialogHeader, text = nls.dialogMsg, back } = typeof question === "string" ? { text: question } : question;
    return (
      <ConfirmDialog
        sendsNothing
        title={heading}
        text={text}
        yes={nls.yes}
        no={nls.no}
        onYes={() => (back ? goBack(1) : dashboard.switchModule())}
        onClose={dashboard.resetModalComponent}
      />
    );
  },
);
