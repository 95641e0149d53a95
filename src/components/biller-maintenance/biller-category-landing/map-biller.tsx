/*
 * Shows a dialog that moves one biller into the category it was opened from. The form holds just a
 * biller ID; on submit the biller's details are read, the category in them is replaced, and the
 * result is saved whole. The dialog then closes, and the bank's answer goes to the confirmation
 * screen.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format, withLabel } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { confirmParams } from "@/framework/elements/api/confirm-screen/confirm-params";
import { Modal } from "@/framework/elements/api/display/modal";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { type Biller, type BillerCategory, fetchBillers } from "@/records/billers";
import { nls } from "../biller-category-maintenance.texts";
import { fetchBillerDetails, saveBiller, sentOf } from "../model";

interface Props {
  category: BillerCategory;
  onClose: () => void;
}

/**
 * Defined outside the component so that useReading is given the same function on every render.
 */
const fetchAll = () => fetchBillers({ categoryId: "" });

/**
 * A biller can have several area details, and one match is enough. A biller with no details at all
 * counts as outside the category, so the dialog still offers it.
 */
const isIn = ({ areaCategoryDetails }: Biller, { id }: BillerCategory) =>
  !!areaCategoryDetails?.some(({ categoryId }) => categoryId === id);

/** Moves a biller from the category that it is in to this one. */
export const MapBiller = observer(({ category, onClose }: Props) => {
  const dashboard = useDashboard();
  const billers = useReading(fetchAll);
  // The observable is made once per opened dialog. The field changes it in place, which is why the
  // state setter isn't taken.
  const [chosen] = useState(() => observable({ billerId: "" }));
  const biller = billers.value?.find(({ id }) => id === chosen.billerId);
  const map = async () => {
    // The details are read at submit because the save sends the whole biller, not just its
    // category. If this call or the save rejects, onClose isn't reached and the dialog stays open.
    const present = await fetchBillerDetails(chosen.billerId);
    // The new category comes after the spread, so it overrides the one that was read.
    const answer = await saveBiller(sentOf({ ...present, categoryId: category.id, categoryName: category.name }));
    onClose();
    const transaction = { transactionName: nls.mapbillerToCategory, messages: { AUTO_AUTH: nls.mappingSuccess } };
    await dashboard.loadComponent(
      "confirm-screen",
      confirmParams(answer, transaction, [
        { label: nls.billerName, value: present.name },
        { label: nls.billerCategory, value: category.name },
      ]),
    );
  };
  return (
    <Modal title={withLabel(nls.mapbillerToCategory, category.name)} onClose={onClose}>
      <FormPage submit={nls.mapbillerToCategory} onSubmit={map} onCancel={onClose}>
        <SelectField
          label={nls.billerName}
          required
          help={biller && format(nls.updateBiller, { billerId: biller.name })}
          options={optionsFrom(billers, (all) =>
            all.filter((one) => !isIn(one, category)).map(({ id, name }) => ({ value: id, label: name })),
          )}
          {...field(chosen, "billerId")}
        />
      </FormPage>
    </Modal>
  );
});
