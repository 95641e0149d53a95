import { ActionIcon } from "@mantine/core";
import { IconMail } from "@tabler/icons-react";
import { lazyPopup, type PressedButton } from "@/framework/lazy-popup";
import { nls } from "@/resources/nls/header";

export const mailButton: PressedButton = (onClick, ref) => (
  <ActionIcon
    ref={ref}
    variant="subtle"
    color="gray"
    size="lg"
    aria-label={nls.topProfile.labels.openMail}
    aria-haspopup="dialog"
    onClick={onClick}
  >
    <IconMail />
  </ActionIcon>
);

/** Opens a small list of what is new in the mailbox. Its code is loaded at the first press. */
export const MailButton = lazyPopup(() => import("./mail-popup"), mailButton);
