import { Button } from "@mantine/core";
import { useContext } from "react";
import { Tracker } from "@/framework/elements/api/fields/validation-group";

interface Props {
  label: string;
  /**
   * True if the level has an approver. The other entries must then be valid before it can be deleted, since the levels after it move up.
   */
  isChosen: boolean;
  onDelete: () => void;
}

export function DeleteLevel({ label, isChosen, onDelete }: Props) {
  const form = useContext(Tracker);
  return (
    <div>
      <Button variant="default" onClick={async () => (!isChosen || !form || (await form.check())) && onDelete()}>
        {label}
      </Button>
    </div>
  );
}
