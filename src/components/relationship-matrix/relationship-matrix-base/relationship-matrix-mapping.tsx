import { Checkbox } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { Fragment, useState } from "react";
import { format } from "@/base-models/formatters";
import { Table } from "@/framework/elements/api/display/table";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { nls as generic } from "@/resources/nls/generic";
import type { Matrix, RelatedTask, Relationship } from "./model";
import styles from "./relationship-matrix-mapping.module.css";
import { nls } from "./texts";

type AccountType = keyof typeof nls.accountTypes;
const accountTypes = Object.entries(nls.accountTypes).map(([id, label]) => ({ id: id as AccountType, label }));

const isInquiry = ({ id }: RelatedTask) => id.includes("_I_");

interface Props {
  matrix: Matrix;
  editable?: boolean;
}

/** The transactions of each type of account, against the relationships that allow them. */
export const RelationshipMatrixMapping = observer(({ matrix: { relationships, tasks }, editable }: Props) => {
  const [type, setType] = useState<AccountType>("CH");
  const ofType = tasks.filter(({ id }) => id.startsWith(type));
  const groups = [
    { label: nls.inquiry, rows: ofType.filter(isInquiry) },
    { label: nls.transactionGroup, rows: ofType.filter((task) => !isInquiry(task)) },
  ].filter(({ rows }) => rows.length);
  return (
    <NavBar label={nls.taskTable} options={accountTypes} value={type} onChange={setType}>
      <div className={styles.groups}>
        {groups.map(({ label, rows }) => (
          <Fragment key={`${type} ${label}`}>
            <h3>{label}</h3>
            <Table
              label={label}
              rows={rows}
              columns={[
                { key: "name", label: nls.transactions },
                ...relationships.map((relationship) => ({
                  key: relationship.code,
                  label: format(nls.relationshipHeading, { relationshipName: relationship.name, relationshipCode: relationship.code }),
                  value: (task: RelatedTask) =>
                    editable ? (
                      <Allowed task={task} relationship={relationship} />
                    ) : (
                      generic.common[(task.relationships ?? []).includes(relationship.code) ? "yes" : "no"]
                    ),
                })),
              ]}
            />
          </Fragment>
        ))}
      </div>
    </NavBar>
  );
});

const Allowed = observer(({ task, relationship: { code, name } }: { task: RelatedTask; relationship: Relationship }) => (
  <Checkbox
    aria-label={format(nls.select, { transaction: task.name, relationship: name })}
    checked={(task.relationships ?? []).includes(code)}
    onChange={({ currentTarget: { checked } }) => {
      task.relationships = checked ? [...(task.relationships ?? []), code] : (task.relationships ?? []).filter((other) => other !== code);
    }}
  />
));
