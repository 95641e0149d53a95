import { Button, MantineThemeProvider, Popover } from "@mantine/core";
import { IconFilter } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type ReactNode, useMemo, useState } from "react";
import { device } from "@/framework/base-models/device";
import { Modal } from "../display/modal";

interface Props {
  label: string;
  title: string;
  /** Shows the form, which may close itself. */
  children: (close: () => void) => ReactNode;
}

/** A small form, such as a list's filter, beside the button that opens it. On a phone it has the screen to itself. */
export const FormPopover = observer(({ label, title, children }: Props) => {
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  // Lists and calendars of the fields open within the form: a press on them isn't one beside it, which would close it.
  const [target, setTarget] = useState<HTMLElement | null>(null);
  const theme = useMemo(() => ({ components: { Popover: { defaultProps: { portalProps: { target: target ?? undefined } } } } }), [target]);
  const button = (
    <Button variant="subtle" title={title} leftSection={<IconFilter size={18} aria-hidden />} onClick={() => setOpen(!open)}>
      {label}
    </Button>
  );
  if (device.small)
    return (
      <>
        {button}
        {open && (
          <Modal title={title} onClose={close}>
            {children(close)}
          </Modal>
        )}
      </>
    );
  return (
    // Who scrolls to the end of a long form loses sight of the button.
    <Popover opened={open} onChange={setOpen} trapFocus position="bottom-end" hideDetached={false}>
      <Popover.Target>{button}</Popover.Target>
      <Popover.Dropdown maw="calc(100vw - 2rem)">
        <MantineThemeProvider theme={theme}>{children(close)}</MantineThemeProvider>
        <div ref={setTarget} />
      </Popover.Dropdown>
    </Popover>
  );
});
