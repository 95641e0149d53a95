import { Drawer } from "@mantine/core";
import type { ReactNode } from "react";
import { nls as generic } from "@/resources/nls/generic";
import { useFocusReturn } from "./use-focus-return";

interface Props {
  title: string;
  onClose: () => void;
  children: ReactNode;
}

/** A panel that slides up over the screen. It's open while it's rendered, and closes when the user presses outside it. */
export function FloatingPanel({ title, onClose, children }: Props) {
  useFocusReturn();
  return (
    <Drawer
      opened
      onClose={onClose}
      position="bottom"
      title={title}
      closeButtonProps={{ "aria-label": generic.common.closeDialog }}
      style={{ "--clock-height": "0px" }}
    >
      {children}
    </Drawer>
  );
}
