import { Button, Group } from "@mantine/core";
import type { ReactNode } from "react";
import { nls as generic } from "@/resources/nls/generic";
import { clickGuard, onlyOnce } from "../calls/click-guard";
import { Modal } from "./modal";

interface Props {
  title: string;
  text: string;
  /** The texts of the answers, if they aren't "Yes" and "No". */
  yes?: string;
  no?: string;
  /** True if the action can't be undone. The button that confirms it is then red. */
  final?: boolean;
  /** True if "Yes" sends nothing and only leads to something else. */
  sendsNothing?: boolean;
  onYes: () => void;
  /** True if "Yes" doesn't close the question. The caller does so once the action is done. */
  stays?: boolean;
  busy?: boolean;
  onNo?: () => void;
  /** Closes the question. Runs after each answer, except after "Yes" if the question `stays`. */
  onClose: () => void;
  /** More buttons, for what the user can do before answering. */
  more?: ReactNode;
}

interface NoteProps {
  title: string;
  children: ReactNode;
  /** The text of the button, if it isn't the usual one. */
  close?: string;
  onClose: () => void;
}

/** Shows something that the user has to acknowledge. */
export const InfoDialog = ({ title, children, close = generic.common.ok, onClose }: NoteProps) => (
  <Modal title={title} size="sm" onClose={onClose}>
    {typeof children === "string" ? <p>{children}</p> : <div>{children}</div>}
    <Group justify="end">
      <Button onClick={onClose} data-autofocus>
        {close}
      </Button>
    </Group>
  </Modal>
);

/** Asks the user to confirm something. Escape means "No". */
export function ConfirmDialog({
  title,
  text,
  yes = generic.common.yes,
  no = generic.common.no,
  final,
  sendsNothing,
  onYes,
  stays,
  busy,
  onNo,
  onClose,
  more,
}: Props) {
  const answer = (then?: () => void) => () => {
    onClose();
    then?.();
  };
  return (
    <Modal title={title} size="sm" onClose={answer(onNo)}>
      <p>{text}</p>
      <Group justify="end">
        {more}
        <Button variant="default" onClick={answer(onNo)} data-autofocus>
          {no}
        </Button>
        <Button
          color={final ? "red" : undefined}
          loading={stays && busy}
          onClick={stays ? onYes : answer(onYes)}
          {...(sendsNothing ? onlyOnce : clickGuard)}
        >
          {yes}
        </Button>
      </Group>
    </Modal>
  );
}
