interface SelectRowProps<Value extends string> {
  label: string
  /** Undefined while the value is loading. */
  value: Value | undefined
  /** Texts of the options, by value. */
  options: Record<Value, string>
  onChange(value: Value): void
}

export function SelectRow<Value extends string>({label, value, options, onChange}: SelectRowProps<Value>) {
  return (
    <label className="row">
      <span>{label}</span>
      <select value={value} onChange={event => onChange(event.target.value as Value)}>
        {Object.entries<string>(options).map(([option, text]) => (
          <option key={option} value={option}>
            {text}
          </option>
        ))}
      </select>
    </label>
  )
}
