/**
 * Returns the Arabic texts for mapping payment purposes to tasks. The names in braces,
 * {reviewTask} and {task}, are places for values: they must keep their spelling, but can move to
 * wherever an Arabic sentence needs them.
 */
export const translations = () => ({
  "task-purpose": {
    header: { purposeTaskLanding: "ربط أغراض الدفع", purposeTaskHeader: "الأغراض" },
    taskPurpose: {
      review: "الربط - {reviewTask}",
      reviewHeaderMsg: "بدأت طلب ربط أغراض الدفع. راجع التفاصيل قبل التأكيد!",
      createMapping: "ربط الأغراض",
      paymentType: "نوع الدفعة",
      purposeCode: "وصف الغرض",
      updatepurposemsg: "هل تريد بالتأكيد تحديث ربط أغراض الدفع للمهمة {task}؟",
      taskpurposeupdatesuccessmsg: "حُدّث ربط الأغراض للمهمة {task} بنجاح",
      createMappingSuccessMessage: "أُنشئ ربط أغراض الدفع بنجاح.",
      mapPurpose: "اختر غرضًا واحدًا على الأقل",
    },
    common: { edit: "تعديل", save: "حفظ", noRecords: "لا توجد سجلات" },
  },
});
