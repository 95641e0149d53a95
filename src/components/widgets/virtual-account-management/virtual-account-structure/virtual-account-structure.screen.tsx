/*
 * Lets the user pick a stored structure by its code and draws its accounts as a tree. The list for
 * the select field and the chosen structure are two readings: the first supplies the codes, and
 * show uses the selected code to read the second. Without a code a prompt takes the place of the
 * tree.
 */
import { reading } from "@/base-models/calls/reading";
import { StructureView } from "@/components/virtual-account/structure-view";
import { fetchStoredStructure } from "@/components/virtual-account/structures";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { screen, viewModel } from "@/framework/screen";
import { fetchVirtualStructureList } from "../model";
import { nls } from "../virtual-account-dashboard.texts";

/**
 * The code is the option's value, as the structure is fetched by it. The label adds the
 * description for the user.
 */
const structureWidget = () =>
  viewModel({
    code: "",
    structures: reading(async () =>
      (await fetchVirtualStructureList()).map(({ structureCode, structureDesc }) => ({
        value: structureCode,
        label: `${structureCode} ${structureDesc}`,
      })),
    ),
    structure: reading(fetchStoredStructure),
    // Clears first so that the tree of the previous structure doesn't stay under a newly chosen
    // code. An empty code ends there, without a request.
    show() {
      this.structure.clear();
      if (this.code) this.structure.read(this.code);
    },
  });

/** One of the structures, shown as a tree. */
export default screen(
  structureWidget,
  (vm) => (
    <PageSection heading={nls.virtualAccountStructure}>
      <SelectField label={nls.selectVirtualStructure} options={vm.structures} {...field(vm, "code", vm.show)} />
      {vm.code ? (
        <Loaded reading={vm.structure}>{({ accounts }) => <StructureView tree={accounts} />}</Loaded>
      ) : (
        <EmptyState title={nls.noData} text={nls.selectText} />
      )}
    </PageSection>
  ),
  { reads: "structures" },
);
