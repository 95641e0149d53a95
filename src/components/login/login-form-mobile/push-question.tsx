import { Button, Group } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { Preferences } from "@/base-models/plugins/shell";
import { readFirst } from "@/framework/elements/api/calls/read-first";
import { Modal } from "@/framework/elements/api/display/modal";
import { nls } from "./texts";

/** Where the answer goes, while the user is asked. */
const answer = observable.box<((allowed: boolean) => void) | null>(null, { deep: false });

/** Asks once for leave to send notifications to this phone. */
export async function askForPush(): Promise<void> {
  const { value: known } = await Preferences.get({ key: "push_status" });
  if (known) return;
  const allowed = await new Promise<boolean>((resolve) => answer.set(resolve));
  answer.set(null);
  await Preferences.set({ key: "push_status", value: allowed ? "ALLOWED" : "DISALLOWED" });
}

export const PushQuestion = observer(() => {
  const give = answer.get();
  return (
    give && (
      <Modal title={nls.push_window_title} size="sm" onClose={() => give(false)}>
        <p>{nls.push_window_message}</p>
        <Group justify="end">
          <Button variant="default" onClick={() => give(false)}>
            {nls.disallow}
          </Button>
          <Button onClick={() => give(true)} {...readFirst}>
            {nls.allow}
          </Button>
        </Group>
      </Modal>
    )
  );
});
