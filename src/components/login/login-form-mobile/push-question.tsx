import { Button, Group } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { Capacitor, Preferences, PushNotifications } from "@/base-models/plugins/shell";
import { readFirst } from "@/framework/elements/api/calls/read-first";
import { Modal } from "@/framework/elements/api/display/modal";
import { nls } from "./texts";

/** Where the answer goes, while the user is asked. */
const answer = observable.box<((allowed: boolean) => void) | null>(null, { deep: false });

/** Asks each user of this phone once for leave to send notifications to it. */
export async function askForPush(userName: string): Promise<void> {
  const user = userName.toLowerCase();
  const [status, asked] = await Promise.all(["push_status", "push_user"].map((key) => Preferences.get({ key })));
  if (status!.value && asked!.value === user) return;
  const allowed = await new Promise<boolean>((resolve) => answer.set(resolve));
  answer.set(null);
  if (allowed && Capacitor.isPluginAvailable("PushNotifications")) await PushNotifications.requestPermissions().catch(() => {});
  await Preferences.set({ key: "push_user", value: user });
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
