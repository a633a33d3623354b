interface CheckboxRowProps {
  label: string
  checked: boolean
  onChange(checked: boolean): void
}

export function CheckboxRow({label, checked, onChange}: CheckboxRowProps) {
  return (
    <label className="row">
      <span>{label}</span>
      <input type="checkbox" checked={checked} onChange={event => onChange(event.target.checked)} />
    </label>
  )
}
