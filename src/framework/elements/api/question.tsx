import { Button, Group } from "@mantine/core";
import { nls } from "@/resources/nls/generic";
import { Modal } from "./modal";

interface Props {
  title: string;
  text: string;
  onYes: () => void;
  /** After either answer. */
  onClose: () => void;
}

/** Asks before something is done that can't be taken back. Escape says no. */
export const Question = ({ title, text, onYes, onClose }: Props) => (
  <Modal title={title} size="sm" onClose={onClose}>
    <p>{text}</p>
    <Group justify="end">
      <Button variant="default" onClick={onClose} data-autofocus>
        {nls.common.no}
      </Button>
      <Button
        onClick={() => {
          onClose();
          onYes();
        }}
      >
        {nls.common.yes}
      </Button>
    </Group>
  </Modal>
);
