import { Button, Group } from "@mantine/core";
import { onlyOnce } from "@/framework/elements/api/calls/read-first";
import { Modal } from "@/framework/elements/api/display/modal";
import { goBack } from "@/framework/elements/core/dashboard/covers";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** Asks before what the user is doing is given up. Escape keeps the screen, as No does. */
export default screen(
  () => ({}),
  (_, dashboard) => {
    const question = dashboard.cancelQuestion ?? {};
    const { heading = nls.dialogHeader, text = nls.dialogMsg, back } = typeof question === "string" ? { text: question } : question;
    const leave = () => {
      if (!back) return dashboard.switchModule();
      dashboard.resetModalComponent();
      goBack(1);
    };
    return (
      <Modal title={heading} size="sm" onClose={dashboard.resetModalComponent}>
        <p>{text}</p>
        <Group justify="end">
          <Button variant="default" onClick={dashboard.resetModalComponent} data-autofocus>
            {nls.no}
          </Button>
          <Button onClick={leave} {...onlyOnce}>
            {nls.yes}
          </Button>
        </Group>
      </Modal>
    );
  },
);
