import { Button, Group } from "@mantine/core";
import { Modal } from "@/framework/elements/api/display/modal";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** Asks before what the user is doing is given up. Escape keeps the screen, as No does. */
export default screen(
  () => ({}),
  (_, dashboard) => {
    const question = dashboard.cancelQuestion ?? nls.dialogMsg;
    const { heading, text } = typeof question === "string" ? { heading: nls.dialogHeader, text: question } : question;
    return (
      <Modal title={heading} size="sm" onClose={dashboard.resetModalComponent}>
        <p>{text}</p>
        <Group justify="end">
          <Button variant="default" onClick={dashboard.resetModalComponent} data-autofocus>
            {nls.no}
          </Button>
          <Button onClick={() => dashboard.switchModule()}>{nls.yes}</Button>
        </Group>
      </Modal>
    );
  },
);
