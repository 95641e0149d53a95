/*
 * Shows one limit package: either a saved one that can be edited, cloned or deleted, or one that
 * waits for confirmation. The parameters fix the mode when the view model is built. opened() then
 * starts a single reading that gathers the package, the limit catalogue and, for a change, the
 * stored version. Both layouts draw on that reading and share rowsOf for the package's own fields
 * and Linkages for its limits by transaction. Confirming calls createNewPackage or updatePackage,
 * while edit hands the loaded package to the limit-package component.
 */
import { reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import type { ConflictCheck } from "@/base-models/service/changes";
import { summaryOf } from "@/components/financial-limits/limit-rows";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchLimitCatalogue, type KeptLimitPackage, type LimitCatalogue, limitPlaceOf } from "@/records/limit-packages";
import { isLinkageInForce, isLinkageOver, type LimitLinkage } from "@/records/limits";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls as limits } from "../../financial-limits/financial-limits.texts";
import { slotNames, slotOf, slots } from "../limit-package/entered";
import { nls } from "../limit-package.texts";
import { changeOf, createNewPackage, deletePackage, fetchPackage, limitOf, limitText, rolesOf, targetOf, updatePackage } from "../packages";

const texts = nls.review_limit_package;

interface Params extends ConflictCheck {
  /** With `VIEW`, a saved package is loaded by its code. Otherwise, `data` is the package to be sent. */
  action?: "VIEW" | "CREATE" | "EDIT" | "CLONE";
  id?: string;
  data?: KeptLimitPackage | { /** The code of a package to be deleted. */ packageId: string };
  mode?: "approval";
  /** The task of the request, if an approver opens this screen. */
  taskCode?: string;
}

const reviewLimitPackage = ({ params: { action, id, data: sent, taskCode }, dashboard }: ComponentParams<Params>) => {
  // The two shapes of the parameter are told apart by "key", which only a whole package has. For a
  // bare packageId this stays undefined, so the package is fetched by its code instead.
  const data = sent && "key" in sent ? sent : undefined;
  const code = sent && !("key" in sent) ? sent.packageId : id;
  // Either sign is enough, as an approver's screen is recognised by its task code. A change needs
  // a whole package in data, because the reading takes the ID of the stored version from
  // data!.key.id.
  const isChange = action === "EDIT" || taskCode === "LP_M_ULP";
  return viewModel({
    isView: action === "VIEW",
    isNew: !!data && !isChange,
    shown: reading(async () => {
      // The requests run side by side, and if one fails, the whole reading fails. A package that
      // was passed in is wrapped to look like an answer of fetchPackage, so the spread below works
      // for both. Without data, there must be a code.
      const [known, catalogue, before] = await Promise.all([
        data ? { found: data, isOwn: true } : fetchPackage(code!),
        fetchLimitCatalogue(),
        isChange ? fetchPackage(data!.key.id) : undefined,
      ]);
      // Stays undefined unless a package is being changed, which leaves Review and Linkages with
      // nothing to compare.
      return { ...known, catalogue, before: before?.found };
    }),
    opened() {
      if (this.isView) dashboard.headerName = nls.pageHeader;
      dashboard.cancelQuestion = cancelQuestions.limitPackage;
      this.shown.read();
    },
    edit(found: KeptLimitPackage, as: "EDIT" | "CLONE") {
      return dashboard.loadComponent("limit-package", { action: as, data: found });
    },
  });
};

/**
 * Used for the shown package and for the stored one, so Review gets two lists whose rows match by
 * position.
 */
const rowsOf = (catalogue: LimitCatalogue, found: KeptLimitPackage) => [
  { label: texts.limit_package_code, value: found.key.id },
  { label: texts.limit_package_desc, value: found.description },
  { label: nls.search.access_point, value: limitPlaceOf(catalogue, found) },
  { label: texts.availableToRole, value: rolesOf(catalogue, found) },
  { label: texts.currency, value: found.currency },
];

interface LinkagesProps {
  catalogue: LimitCatalogue;
  found: KeptLimitPackage;
  /** True if the package is being created. There is no status to show then. */
  isNew?: boolean;
  /** The limits as stored at the bank, if the package is to be changed. */
  before?: readonly LimitLinkage[];
}

function Linkages({ catalogue, found: { targetLimitLinkages }, isNew, before }: LinkagesProps) {
  const today = getDate("ISO_DATE");
  // Undefined without an earlier version. An empty list still counts as one, since an empty array
  // is truthy, so its linkages are compared too.
  const change = (linkage: LimitLinkage) => before && changeOf(linkage, before, today);
  // The first match wins: a change against the stored version hides whatever the dates would say,
  // and being over comes before being in force. A linkage that fits none of these is unchanged if
  // there is an earlier version, and otherwise has no status.
  const statusOf = (linkage: LimitLinkage) =>
    change(linkage) ??
    (isLinkageOver(linkage, today)
      ? texts.expired
      : isLinkageInForce(linkage, today)
        ? texts.currentlyEffective
        : before && texts.unchanged);
  // A linkage's own entry serves to find the slot and the ID. The catalogue's limit with that ID
  // is preferred, and the entry itself is the fallback if the catalogue doesn't have it.
  const limitIn = (linkage: LimitLinkage, name: (typeof slotNames)[number]) => {
    const bound = linkage.limits?.find((limit) => slotOf(limit) === name);
    return bound && (limitOf(catalogue, bound.limitId) ?? bound);
  };
  // Changed linkages come first: Number(!change(a)) is 0 for a changed one and 1 for another, and
  // 0 - 1 = -1 puts the changed one ahead. toSorted copies the list and is stable, so the loaded
  // package isn't reordered and equal linkages keep their order.
  return (
    <Table
      label={nls.btns.TransNLimits}
      rows={(targetLimitLinkages ?? []).toSorted((a, b) => Number(!change(a)) - Number(!change(b)))}
      columns={[
        { key: "target", label: texts.transaction_name, value: (linkage) => targetOf(catalogue, linkage) },
        { key: "effectiveDate", label: texts.effective_date },
        { key: "expiryDate", label: texts.expiry_date },
        !isNew && { key: "status", label: texts.status, value: statusOf },
      ]}
      details={(linkage) => (
        <Rows
          rows={slotNames.map((name) => {
            // Every slot gets a row, even if the linkage has no limit for it. The value is then
            // undefined.
            const limit = limitIn(linkage, name);
            return { label: slots[name].label, value: limit && [limitText(limit), summaryOf(limit)] };
          })}
        />
      )}
    />
  );
}

/** A saved package, or the review of one that is to be created, changed or deleted. */
export default screen(reviewLimitPackage, (vm) => (
  <Loaded reading={vm.shown}>
    {({ found, isOwn, catalogue, before }) =>
      vm.isView ? (
        <RecordPage
          rows={rowsOf(catalogue, found)}
          onEdit={isOwn ? () => vm.edit(found, "EDIT") : undefined}
          actions={[
            { label: nls.btns.clone, onClick: () => vm.edit(found, "CLONE") },
            isOwn && {
              label: nls.btns.delete,
              final: true,
              question: nls.deleteQuestion,
              transactionName: texts.deletePackage,
              messages: { AUTO_AUTH: limits.common.DELETESUCESSFULL },
              onClick: () => deletePackage(found.key.id),
            },
          ]}
        >
          <Linkages found={found} catalogue={catalogue} />
        </RecordPage>
      ) : (
        <Review
          transactionName={vm.isNew ? texts.createNewPackage : texts.editPackage}
          messages={{ AUTO_AUTH: limits.common.SUCCESSFUL }}
          banner={texts.confirmScreenheader}
          rows={rowsOf(catalogue, found)}
          before={before && rowsOf(catalogue, before)}
          onConfirm={() => (vm.isNew ? createNewPackage(found) : updatePackage(found))}
        >
          <Linkages found={found} catalogue={catalogue} isNew={vm.isNew} before={before?.targetLimitLinkages} />
        </Review>
      )
    }
  </Loaded>
));
