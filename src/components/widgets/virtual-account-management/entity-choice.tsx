import { SimpleGrid } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { fetchCurrency, fetchEntityListSummary } from "./model";

interface Choice {
  selectedEntity: string;
  selectedCurrency: string;
}

interface Props {
  /** The widget's view model. */
  choice: Choice;
  labels: { entity: string; currency: string };
  /** Called after either field has changed. */
  onChange: () => void;
}

/** Fields for the virtual entity and the currency that a widget is about. */
export const EntityChoice = observer(({ choice, labels, onChange }: Props) => (
  <SimpleGrid cols={{ base: 1, sm: 2 }} mb="md">
    <SelectField label={labels.entity} options={useReading(fetchEntityListSummary)} {...field(choice, "selectedEntity", onChange)} />
    <SelectField label={labels.currency} options={useReading(fetchCurrency)} {...field(choice, "selectedCurrency", onChange)} />
  </SimpleGrid>
));
