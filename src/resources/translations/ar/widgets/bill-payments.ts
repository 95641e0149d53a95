/**
 * Returns the Arabic texts for bills that are due. Arabic nouns change with the number, hence the
 * plural categories: 5 takes few, 11 many and 100 other. The forms for one and two say the number
 * in words, without {count}.
 */
export const translations = () => ({
  "my-bills": {
    header: "فواتيري",
    listAria: "قائمة فواتيري",
    dueOn: "تستحق في {date}",
    pay: "دفع",
    daysLeft: { one: "بقي يوم واحد", two: "بقي يومان", few: "بقيت {count} أيام", many: "بقي {count} يومًا", other: "بقي {count} يوم" },
    today: "اليوم",
    billsToPay: {
      one: "فاتورة واحدة للدفع",
      two: "فاتورتان للدفع",
      few: "{count} فواتير للدفع",
      many: "{count} فاتورة للدفع",
      other: "{count} فاتورة للدفع",
    },
    imageText: "لا توجد فواتير مستحقة الدفع",
    noData: "لا توجد بيانات لعرضها",
    btns: { quickRecharge: "شحن سريع للرصيد", quickBillPay: "دفع سريع للفواتير", viewAllBillers: "عرض كل الجهات المفوترة" },
    status: { OVERDUE: "متأخرة", AUTOPAY: "الدفع التلقائي" },
  },
});
