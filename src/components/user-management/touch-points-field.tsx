import { observer } from "mobx-react-lite";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field, partOfList } from "@/framework/elements/api/fields/field";
import type { UserForm } from "./user-form";
import { nls } from "./user-management.texts";

interface Props {
  access: UserForm["access"];
  record: Pick<UserForm, "touchPoints">;
  required?: boolean;
}

/** The choice of the bank's own touch points. A user may also have external ones, which aren't shown here and stay as they are. */
export const TouchPointsField = observer(({ access, record, required }: Props) => {
  const isOwn = (id: string) => !!access.value?.some(({ value }) => value === id);
  return (
    <CheckboxGroup
      label={nls.accessibleEntity.selectAccessPoints}
      required={required && record.touchPoints.every(isOwn)}
      options={access}
      {...partOfList(field(record, "touchPoints"), isOwn)}
    />
  );
});
