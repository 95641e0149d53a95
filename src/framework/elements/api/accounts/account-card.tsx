import type { ReactNode } from "react";
import { joinTexts } from "@/base-models/formatters";
import { type Account, productName } from "@/records/accounts";
import { FormattedValue } from "../display/value";
import { balanceOf } from "./account";
import styles from "./account-card.module.css";

interface Props {
  account: Account;
  /** The label of the balance. */
  balance: string;
  /** Details that distinguish the account from others, in a word or two each. */
  traits?: readonly (string | false | null | undefined)[];
  /** Further details, such as a status or the rate of interest. */
  children?: ReactNode;
  /** Opens the account. */
  onClick?: () => void;
}

/** Shows an account's name, number and balance. */
export function AccountCard({ account, balance, traits = [], children, onClick }: Props) {
  const { id, accountNickname, partyName } = account;
  const left = balanceOf(account);
  const content = (
    <>
      <strong className={styles.name}>{accountNickname || productName(account) || partyName}</strong>
      <span>{joinTexts([id.displayValue, ...traits], " · ")}</span>
      {left && (
        <>
          <span className={styles.label}>{balance}</span>
          <span className={styles.balance}>
            <FormattedValue value={left} />
          </span>
        </>
      )}
      {children}
    </>
  );
  return onClick ? (
    <button type="button" className={styles.card} onClick={onClick}>
      {content}
    </button>
  ) : (
    <div className={styles.card}>{content}</div>
  );
}
