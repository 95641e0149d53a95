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

/** What is new in the mailbox, on demand. */
export const MailButton = lazyPopup(() => import("./mail-popup"), mailButton);
