/*
 * Builds a small window that asks for the buyer or supplier role and hands the answer to a
 * callback. The choice lives in an observable made for each opening of the screen and starts as
 * buyer. What happens on proceeding is up to the caller, who also gets the dashboard to navigate
 * with.
 */
import { observable } from "mobx";
import { useDashboard } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import { Modal } from "@/framework/elements/api/display/modal";
import { field } from "@/framework/elements/api/fields/field";
import type { BindingProps } from "@/framework/elements/api/fields/field-state";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import type { SupplyRole } from "@/records/supply-chain";
import { nls } from "./roles.texts";

/**
 * The satisfies clause checks each value against the role type, while "as const" keeps the literal
 * values.
 */
export const roles = [
  { value: "B", label: nls.buyer },
  { value: "S", label: nls.supplier },
] as const satisfies { value: SupplyRole; label: string }[];

export const RoleChoice = ({ label = nls.roles, ...bound }: BindingProps<SupplyRole> & { label?: string }) => (
  <RadioField<SupplyRole> label={label} options={roles} {...bound} />
);

/**
 * The role is read when the form is submitted, so the latest choice is passed on. Closing and
 * cancelling both just hide the window.
 */
function RoleWindow({ chosen, onProceed }: { chosen: { role: SupplyRole }; onProceed: (role: SupplyRole) => unknown }) {
  const dashboard = useDashboard();
  return (
    <Modal title={nls.heading} size="sm" onClose={dashboard.hideDetails}>
      <FormPage sendsNothing submit={nls.proceed} onSubmit={() => onProceed(chosen.role)} onCancel={dashboard.hideDetails}>
        <p>{nls.question}</p>
        <RoleChoice {...field(chosen, "role")} />
      </FormPage>
    </Modal>
  );
}

/** Asks whether the user wants to see the company's data as a buyer or as a supplier. */
export const roleWindow = (open: (role: SupplyRole, dashboard: DashboardContext) => void) =>
  screen(
    () => ({ chosen: observable({ role: "B" as SupplyRole }) }),
    ({ chosen }, dashboard) => <RoleWindow chosen={chosen} onProceed={(role) => open(role, dashboard)} />,
    { heading: nls.heading },
  );
