/*
 * Chooses the list that suits a file's records and puts the downloads and the deletion below it. A
 * file without records to show ends early with a text instead. The list is loaded by name and
 * receives the whole file, whereas the downloads need just its reference.
 */
import { Button, Group, Menu } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { Component } from "@/framework/component";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { type ComponentParams, screen } from "@/framework/screen";
import { deleteFile, downloadRecords, isFinancial, type UploadedFile } from "../files";
import { nls } from "./texts";

const { recordListing: texts } = nls;

/**
 * Types listed here take precedence over the check for payments in listOf.
 */
const lists = {
  BLR: "record-list-admin",
  INV: "supply-chain-finance-invoice-list",
  VAC: "virtual-account-record-list",
  VAS: "virtual-account-record-list",
  VID: "virtual-account-record-list",
} as const;

/**
 * For example, ITG isn't in the table but is financial, so it gets record-list-admin, the same
 * list as BLR. A type that is neither gets the non-financial list.
 */
const listOf = (type: string) =>
  lists[type as keyof typeof lists] ?? (isFinancial(type) ? "record-list-admin" : "record-list-non-financial");

/** The records of a file, with actions that concern all of them. If there are none, a text explains why. */
export default screen(
  ({ params, dashboard }: ComponentParams<{ file: UploadedFile }>) => ({ ...params, userName: dashboard.userData.userProfile?.userName }),
  ({ file, userName }, dashboard) => {
    const { fileRefId, status, counts, noOfRecords, transactionType, createdBy } = file;
    // This comes before the check of noOfRecords, so that an uploaded file with 0 records isn't
    // reported as having errors.
    if (status === "UPLOADED") return <p>{texts.recordsNotAvailable}</p>;
    if (!noOfRecords) return <p>{texts.recordsUnAvailable}</p>;
    // Deletion is offered while no record has been approved, completed or failed. A PENDING file
    // with counts of 4 PENDING and 1 APPROVED no longer qualifies; one without counts does. The
    // user must also be the one who created it.
    const isUntouched = ["PENDING", "ERROR"].includes(status) && !counts?.APPROVED && !counts?.COMPLETED && !counts?.FAILED;
    return (
      <>
        <Component name={listOf(transactionType)} params={{ file }} />
        <Group>
          <Menu>
            <Menu.Target>
              <Button variant="default">{texts.downloadDetails}</Button>
            </Menu.Target>
            <Menu.Dropdown>
              <Menu.Label>{texts.allRecords}</Menu.Label>
              <Menu.Item onClick={() => downloadRecords(fileRefId, "text/csv")}>{texts.csv}</Menu.Item>
              <Menu.Item onClick={() => downloadRecords(fileRefId, "application/pdf")}>{texts.pdf}</Menu.Item>
            </Menu.Dropdown>
          </Menu>
          {isUntouched && createdBy === userName && (
            <ConfirmAction
              label={texts.delete}
              final
              question={format(texts.deleteQuestion, file)}
              onClick={async () => {
                // The message and the closing of the details wait for the deletion. If it is
                // refused, neither happens and the file stays in view.
                await deleteFile(fileRefId);
                showMessages(null, [format(texts.deleted, file)], "SUCCESS");
                dashboard.hideDetails();
              }}
            />
          )}
        </Group>
        {isFinancial(transactionType) && <p>{texts.note}</p>}
      </>
    );
  },
);
