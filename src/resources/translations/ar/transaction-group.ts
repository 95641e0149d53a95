/**
 * Returns the Arabic texts for creating, editing and deleting groups of transactions. The key
 * deleteMessage occurs twice: under fieldname it is a short title, under common the question that
 * asks for confirmation. The text updateMessage tells users a rule on limits: what removed
 * transactions have used isn't given back, and added ones come under the group's limits only if
 * initiated after the change.
 */
export const translations = () => ({
  "transaction-group": {
    headers: { transactiongroupheader: "إدارة مجموعات العمليات" },
    fieldname: {
      transactionGroupCreate: "مجموعة العمليات",
      transactionGroupCode: "رمز المجموعة",
      transactionGroupDesc: "وصف المجموعة",
      transactionId: "الرقم التسلسلي",
      transactions: "العمليات",
      transactionsCount: "عدد العمليات",
      select_role: "اختر العمليات",
      transactionGroupList: "بيانات مجموعة العمليات",
      createInfoHeader: "هل تريد تحديد حدود لمجموعة عمليات؟",
      createInfoMessage:
        'أنشئ مجموعة وأضف إليها عدة عمليات. يمكنك إنشاء عدة مجموعات بالطريقة نفسها. افتح "إدارة حزم الحدود" لتحديد حدود مجموعة العمليات.',
      updateMessage:
        "يمكنك إضافة عمليات إلى المجموعة أو إزالتها منها. لا تُعاد الحدود المستخدمة بالفعل للعمليات التي تزيلها من المجموعة. أما العمليات الجديدة، فتسري حدود المجموعة على ما يبدأ منها بعد تعديل المجموعة.",
      noDescription: "أدخل رمز مجموعة العمليات أو وصفها.",
      addReviewHeaderMsg: "بدأت طلب إنشاء مجموعة عمليات. راجع التفاصيل قبل التأكيد!",
      editReviewHeaderMsg: "بدأت طلب تعديل مجموعة عمليات. راجع التفاصيل قبل التأكيد!",
      deleteMessage: "حذف مجموعة العمليات",
    },
    common: { deleteMessage: "هل تريد بالتأكيد حذف مجموعة العمليات هذه؟", delete: "حذف" },
  },
});
